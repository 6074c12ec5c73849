// Dressing the people: every model in every outfit, players' records, and what a model lacks.
#include <nlohmann/json.hpp>

#include "game/characters/CharacterVisuals.h"
#include "platform/animation/SkinnedMeshRenderer.h"
#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"
#include "platform/scene/SceneFile.h"
#include "support/Folders.h"
#include "support/TinyWorld.h"

using namespace Game::Home;
using namespace Platform;

namespace {

// The green avatars start with: 133 / 255 is about 0.52, written as a division so that it equals
// the stored float exactly.
constexpr Color RED = {1, 0, 0, 1}, BLUE = {0, 0, 1, 1}, LIME = {133 / 255.0f, 1, 0, 1};

class CharacterVisualsTest : public TinyWorld {
protected:
    // The shipped assets are added before a test calls Runtime(), so Make can load the real models
    // by their paths.
    CharacterVisualsTest() { settings.Assets.emplace_back(TestsFolder() + "/../assets"); }

    // Each call makes a new instance, and the reference lasts as long as the object that owns it.
    // A wrong path throws with its name, instead of failing later on a null template.
    CharacterVisuals& Make(const std::string& path) {
        Runtime();
        const auto model = Resources::Get().Load<Template>(path);
        if (!model) throw std::runtime_error("there is no " + path);
        return *model->Instantiate().Get<CharacterVisuals>();
    }
    // A model of two parts: "clothes" in two colours of cloth, and "hat", which has its own one.
    CharacterVisuals& MakeSmall(const std::vector<std::string>& clothes = {"A", "B"}) {
        Runtime();
        Object& root = Object::Make("model");
        // The model stays inactive while its parts are filled in, so the test decides when it
        // wakes: records can be set before SetActive(true) or after it.
        root.SetActive(false);
        const auto mesh = [&](const std::string& name) { return &Object::Make(name, &root).Add<SkinnedMeshRenderer>(); };
        auto& visuals = root.Add<CharacterVisuals>();
        visuals.CharacterID = "Small";
        // "clothes" may be coloured and starts red, "hat" has one mesh and a fixed colour, and
        // "beard" has no mesh at all, for the case where there is nothing to choose from.
        visuals.CustomizableBodyParts = {
            {"clothes", {}, true, {RED}}, {"hat", {{"Cap"}, {mesh("Cap")}}, false, {}}, {"beard", {}, false, {}}};
        // Keys and Values are parallel lists: the name at an index belongs to the mesh at the same
        // index, so the two must grow together.
        for (const std::string& key : clothes) {
            visuals.CustomizableBodyParts[0].ChangeableMeshes.Keys.push_back(key);
            visuals.CustomizableBodyParts[0].ChangeableMeshes.Values.emplace_back(mesh(key));
        }
        // This mesh hangs under the model but is listed in no body part, so dressing has to hide
        // it.
        mesh("Stray");
        return visuals;
    }

    // Joins the names of the enabled meshes in the order in which they hang below the model.
    // MakeSmall makes "Cap" before the clothes, hence "Cap, A" and not "A, Cap".
    static std::string Shown(const CharacterVisuals& visuals) {
        std::string names;
        for (const auto* mesh : visuals.Owner().GetAllBelow<SkinnedMeshRenderer>())
            if (mesh->Enabled()) names += (names.empty() ? "" : ", ") + mesh->Owner().Name;
        return names;
    }
    static Color ColorOf(const CharacterVisuals& visuals, const char* mesh) {
        return visuals.Owner().Find(mesh)->Get<SkinnedMeshRenderer>()->Look.Shared()->Colors.at("_InputColor");
    }
    // Gives the message of whatever the call throws, or an empty text when it throws nothing.
    // Comparing with "" therefore asks just whether there was a fault.
    template <class Call>
    static std::string FaultOf(Call&& call) {
        try {
            call();
        } catch (const std::exception& fault) {
            return fault.what();
        }
        return "";
    }
};

}  // namespace

TEST_F(CharacterVisualsTest, EveryModelWearsEverythingThatTheListNames) {
    Runtime();
    const Json list = ParseJson(*Resources::Get().ReadBytes("Characters/CharacterList.json"), "list");
    EXPECT_EQ(list.at("characters").size(), 11u);
    for (const Json& entry : list.at("characters")) {
        const std::string id = entry.at("character_id");
        CharacterVisuals& visuals = Make(entry.at("asset_id"));
        EXPECT_EQ(visuals.CharacterID, id);
        const Json& parts = entry.at("customisation");
        // Equal sizes, together with the lookup of each listed part below, mean that the model has
        // no part that the list doesn't name.
        ASSERT_EQ(visuals.CurrentConfig().size(), parts.size()) << id;
        for (const auto& [part, names] : parts.items()) {
            const BodyPartConfig& config = visuals.CurrentConfig().at(part);
            EXPECT_EQ(config.BodyPartOptions->ChangeableMeshes.Keys, names.get<std::vector<std::string>>()) << "the buttons' order";
            for (const std::string name : names) {
                visuals.SetBodyPart(part, name);
                // Asking first is necessary, as SetBodyPartColor throws for a part whose colour is
                // fixed.
                if (config.BodyPartOptions->IsColorChangable) visuals.SetBodyPartColor(part, BLUE);
                // A comma is put at both ends so that whole names are compared: "clothes A" is
                // found in ", clothes A, hair B," but not in ", clothes AB,".
                EXPECT_NE((", " + Shown(visuals) + ",").find(", " + part + " " + name + ","), std::string::npos)
                    << id << ": " << Shown(visuals);
                const std::string shown = Shown(visuals);
                // Names are joined by commas, so four parts with one mesh each give three commas.
                // A mesh left over from the previous outfit would add a fourth.
                EXPECT_EQ(std::count(shown.begin(), shown.end(), ','), std::ptrdiff_t(parts.size()) - 1) << "one mesh a part: " << shown;
            }
        }
        visuals.Owner().Destroy();
    }
}

TEST_F(CharacterVisualsTest, AvatarsTakeWhatPlayersAreGivenAtFirst) {
    for (const char* path : {"Characters/Avatars/Male_Avatar/Prefab", "Characters/Avatars/Female_Avatar_Low_Poly/Prefab"}) {
        CharacterVisuals& visuals = Make(path);
        EXPECT_EQ(ColorOf(visuals, "clothes Nomad"), LIME) << "the start colour is there before anybody chooses";
        // Random clothes come first, so that the outfit checked below can't be one the model
        // happened to start with.
        visuals.RandomizeBodyParts();
        visuals.SetFromClothingData({{"body", {"Body_Caucasian", {}}},
                                     {"clothes", {"ClothesA", RED}},
                                     {"head", {"Head_Caucasian", {}}},
                                     {"hair", {"HairA", BLUE}}});
        EXPECT_EQ(Shown(visuals), "body Body_Caucasian, head Head_Caucasian, clothes A, hair HairA");
        EXPECT_EQ(ColorOf(visuals, "clothes Nomad"), RED) << "the next outfit has the colour already";
        EXPECT_EQ(ColorOf(visuals, "hair HairA"), BLUE);
        // The colour is read from a shared look, yet it must belong to one model: a new one from
        // the same path is still lime after this one has turned red.
        EXPECT_EQ(Make(path).CurrentConfig().at("clothes").Color, LIME) << "another one is another one";
    }
}

TEST_F(CharacterVisualsTest, RecordsChangeWhatTheModelHas) {
    // Each case sends one blue record to a fresh model that wears "Cap, A" or its equivalent in
    // red. The colour compared is that of "clothes" even where the record is for another part,
    // which shows that the blue doesn't spill over.
    const struct {
        const char* What;
        std::vector<std::string> Clothes;
        std::string Part, Item, Shown;
        Color Expected;
    } cases[] = {
        {"the word \"Clothes\" doesn't count", {"A", "B"}, "clothes", "ClothesB", "Cap, B", BLUE},
        {"on models that write it, either", {"ClothesA", "ClothesB"}, "clothes", "B", "Cap, ClothesB", BLUE},
        {"an unknown item changes nothing", {"A", "B"}, "clothes", "Crown", "Cap, A", RED},
        {"nor does an unknown part", {"A", "B"}, "head", "A", "Cap, A", RED},
        {"what has its own colour keeps it", {"A", "B"}, "hat", "Cap", "Cap, A", RED},
    };
    for (const auto& one : cases) {
        CharacterVisuals& visuals = MakeSmall(one.Clothes);
        visuals.Owner().SetActive(true);
        visuals.SetFromClothingData({{one.Part, {one.Item, BLUE}}});
        EXPECT_EQ(Shown(visuals), one.Shown) << one.What;
        EXPECT_EQ(visuals.CurrentConfig().at("clothes").Color, one.Expected) << one.What;
    }
}

TEST_F(CharacterVisualsTest, ModelsAreDressedBeforeTheyAreSeen) {
    CharacterVisuals& visuals = MakeSmall();
    // The record arrives while the model is still inactive. Waking must keep it, and not put the
    // first outfit, "A", back on.
    visuals.SetFromClothingData({{"clothes", {"ClothesB", BLUE}}});
    visuals.Owner().SetActive(true);
    EXPECT_EQ(Shown(visuals), "Cap, B") << "and what belongs to no part is hidden";
}

TEST_F(CharacterVisualsTest, SingleChangesNameWhatIsMissing) {
    CharacterVisuals& visuals = MakeSmall();
    visuals.Owner().SetActive(true);
    EXPECT_EQ(FaultOf([&] { visuals.SetBodyPart("clothes", "C"); }), "key not found C");
    EXPECT_EQ(FaultOf([&] { visuals.SetBodyPartColor("hat", RED); }), "Cannot change the color of [hat] body part on character: Small");
    // For an unknown part any message will do, while the two checks above fix the exact words.
    EXPECT_NE(FaultOf([&] { visuals.SetBodyPart("wings", "A"); }), "");
    EXPECT_NE(FaultOf([&] { visuals.SetBodyPartColor("wings", RED); }), "");
    EXPECT_EQ(Shown(visuals), "Cap, A") << "nothing has changed";
    visuals.RandomizeBodyParts();
    // Random choice has to cope with a part that has no meshes: it leaves the part without an
    // active one.
    EXPECT_FALSE(visuals.CurrentConfig().at("beard").ActiveMesh);
    // Two parts with the same name can't both be looked up by it, so building the configuration
    // must fail.
    CharacterVisuals& twice = MakeSmall();
    twice.CustomizableBodyParts.push_back(twice.CustomizableBodyParts[0]);
    EXPECT_NE(FaultOf([&] { twice.CurrentConfig(); }), "");
}

TEST_F(CharacterVisualsTest, OnlyClothIsColoured) {
    // Display and window size are set before Make, because Make calls Runtime().
    settings.Display = Display::OffScreen;
    settings.Window.Size = {120, 90};
    CharacterVisuals& visuals = Make("Characters/Avatars/Male_Avatar/Prefab");
    visuals.SetBodyPartColor("clothes", {0.2f, 0.3f, 0.8f, 1});
    visuals.Owner().Transform.SetLocalEuler({0, 180, 0});
    auto& camera = Object::Make("camera").Add<Camera>();
    camera.orthographic = true;
    // The view is 0.2 units high on 90 rows, about 0.002 units a row. That is narrow enough to aim
    // at cloth at 0.57 and at the belt at 0.475, which are only 0.095 apart.
    camera.halfHeight = 0.1f;
    const auto seen = [&](float height) {
        camera.Owner().Transform.SetLocalPosition({0, height, -5});
        // A frame has to be drawn after the camera has moved, or the screen would still show the
        // previous height.
        Frames(1);
        const Pixels screen = Graphics::Get().ReadScreen();
        // Row 45 of 90 and column 60 of 120, at four bytes a pixel: (45 * 120 + 60) * 4 = 21840.
        const std::uint8_t* middle = &screen.Bytes[(45 * 120 + 60) * 4];
        // Comparing two channels is enough and leaves room for shading: the cloth was given 0.8
        // blue against 0.2 red, and gold has more red than blue.
        return middle[2] > middle[0] ? "blue" : "yellow";
    };
    EXPECT_STREQ(seen(0.57f), "blue");
    EXPECT_STREQ(seen(0.475f), "yellow") << "the belt is golden";
}
