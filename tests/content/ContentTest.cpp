/*
 * Goes through the real asset folder and checks that files load, names are unambiguous, scenes can
 * be built, chapters can be finished and texts fit. Most tests walk Resources::AllPaths(), which
 * gives paths without their endings, so the ending is added again for messages and for reading raw
 * bytes. Whatever a test builds from a scene or template it destroys itself before going on to the
 * next. Expectations are used where possible, so that one run names many faults and not just the
 * first.
 */
#include <regex>

#include "engine/services/localisation/LocalisationHelpers.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "engine/ui/widgets/Localisers.h"
#include "game/data/definitions/VUVDefinition.h"
#include "game/level/fixtures/gifts/InteractableObject.h"
#include "game/level/goals/AreaCompleteDispatcher.h"
#include "game/level/goals/EndTutorialArea.h"
#include "game/level/goals/Objective.h"
#include "game/level/pickups/Collectable.h"
#include "game/ui/UIDefines.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/SceneFile.h"
#include "support/Folders.h"
#include "support/TinyWorld.h"

using Platform::Resources;

// The real assets. What is named and not there at all is told by art/texts/check.py; here everything that is there must work.
class Content : public TinyWorld {
protected:
    Content() {
        // Both settings are filled in before Runtime() is called, for it is to start with them.
        // The folder is added to those the base fixture may have.
        settings.Assets.emplace_back(TestsFolder() + "/../assets");
        settings.Window.Size = {1024, 768};  // the narrowest screen, where there is the least room
        Runtime();
    }
};

// Each fault is in the log, with the file's name: the fixture reports them all.
TEST_F(Content, EveryFileLoads) {
    for (const char* ending : {".material", ".surface", ".png", ".jpg", ".ogg", ".clips", ".animator", ".glb", ".template"})
        for (const std::string& path : Resources::Get().AllPaths(ending)) EXPECT_TRUE(Resources::Get().LoadAny(path)) << path << ending;
}

// Paths have no endings, and on some disks no letter case: two files that differ in nothing else would hide each other.
TEST_F(Content, APathNamesOneResource) {
    // From the path in small letters to the first file that had it, with its ending.
    std::map<std::string, std::string> known;
    for (const char* ending :
         {".json", ".txt", ".png", ".jpg", ".wav", ".ogg", ".mp3", ".ttf", ".otf", ".template", ".scene", ".material", ".surface", ".glb"})
        for (const std::string& path : Resources::Get().AllPaths(ending)) {
            std::string key = path;
            // The letter is taken as unsigned because std::tolower is undefined for negative
            // values, which bytes beyond ASCII would be where char is signed.
            std::ranges::transform(key, key.begin(), [](unsigned char letter) { return std::tolower(letter); });
            // If the key is there already, emplace() changes nothing and gives the earlier entry,
            // so the message can name both files. "Art/Door.png" and "art/door.jpg" would meet at
            // "art/door".
            const auto [other, isNew] = known.emplace(key, path + ending);
            EXPECT_TRUE(isNew) << path << ending << " and " << other->second;
        }
}

TEST_F(Content, EverySceneIsBuilt) {
    for (const std::string& path : Resources::Get().AllPaths(".scene")) {
        const auto scene = Resources::Get().Load<Platform::SceneFile>(path);
        ASSERT_TRUE(scene) << path;
        // A scene that throws is noted and the next one still gets its turn. One that can't be
        // loaded at all ends the test above.
        try {
            for (Platform::Object* root : scene->Build()) root->Destroy();
        } catch (const std::exception& fault) {
            ADD_FAILURE() << fault.what();
        }
    }
}

// Counts the object itself and everything below it. The caller passes the same map for each root,
// so the numbers are those of the whole scene.
static void CountNames(const Platform::Object& object, std::map<std::string, int>& names) {
    ++names[object.Name];
    for (const Platform::Object* child : object.Children()) CountNames(*child, names);
}

// "#Door" means the first object of that name. Templates bring names along: the door of another one would move.
TEST_F(Content, NamesInAChapterMeanOneObject) {
    // Takes what follows the quote and the #, up to the next quote, slash or dot: both
    // "#Door/Handle" and "#Door.Animator" give Door.
    const std::regex meant("\"#([^\"/.]+)");
    for (const std::string& path : Resources::Get().AllPaths(".scene")) {
        if (!path.starts_with("Scenes/vuv_")) continue;
        std::map<std::string, int> names;
        for (Platform::Object* root : Resources::Get().Load<Platform::SceneFile>(path)->Build()) {
            CountNames(*root, names);
            root->Destroy();
        }
        // The references are looked for in the file's own text, while the names were counted in
        // the built scene, where those from templates are included. Reading bytes needs the
        // ending, unlike loading.
        const auto bytes = *Resources::Get().ReadBytes(path + ".scene");
        const std::string text(bytes.begin(), bytes.end());
        // A name that no object has counts as 0 and passes: only ambiguity is a fault here.
        for (std::sregex_iterator name(text.begin(), text.end(), meant), end; name != end; ++name)
            EXPECT_LE(names[(*name)[1]], 1) << path << ": " << name->str();
    }
}

TEST_F(Content, SharedIconsLieInTheirSheets) {
    using namespace Game::UIDefines;
    // A sprite in a sheet is loaded by the sheet's path, a colon and the sprite's name.
    for (const auto* table : {&NOTIFICATION_ICONS, &PRODUCT_ICONS, &OBJECTIVE_ICONS, &OBJECTIVE_LARGE_ICONS})
        for (const auto& [key, icon] : *table)
            EXPECT_TRUE(Resources::Get().LoadAny(icon.StringID + ":" + icon.SpriteName)) << key << ": " << icon.ToString();
}

// What a chapter asks for can be found in its scene: else nobody could finish it.
TEST_F(Content, ChaptersHoldWhatTheyAskFor) {
    for (const std::string& path : Resources::Get().AllPaths(".json")) {
        if (!path.starts_with("WorldDefinition/VUV/") || !path.ends_with("_Config")) continue;
        Game::VUVDefinition story("story", path);
        // Fills OrderedChapter, which the loop below goes through.
        story.ParseConfig(Platform::JsonNode::Parse(*Resources::Get().ReadBytes(path + ".json")));
        for (const auto& chapter : story.OrderedChapter) {
            const auto scene = Resources::Get().Load<Platform::SceneFile>("Scenes/" + chapter->SceneName);
            if (!scene) continue;
            // Multisets, since the order in the scene doesn't matter but repetition does: an id
            // that lies there twice must be listed twice.
            std::multiset<std::string> orbs, found;
            int ends = 0;
            for (Platform::Object* root : scene->Build()) {
                for (const auto* orb : root->GetAllBelow<Game::Collectable>()) orbs.insert(orb->id);
                for (const auto* aim : root->GetAllBelow<Game::Objective>()) found.insert(aim->objectiveId);
                // People can fulfil an objective as well as the things that are one, so both are
                // counted together. Other ids in the set do no harm, as only the chapter's own is
                // counted.
                for (const auto* person : root->GetAllBelow<Game::InteractableObject>()) found.insert(person->objective);
                // Adds at most 1 for each root, however many ends lie below it. That is enough to
                // tell whether there is one.
                ends += root->GetBelow<Game::AreaCompleteDispatcher>() || root->GetBelow<Game::EndTutorialArea>();
                root->Destroy();
            }
            // Orbs must match exactly, with none missing and none left over. Of the objective
            // there may be more than required, but not fewer.
            EXPECT_EQ(orbs, std::multiset<std::string>(chapter->Orbs.begin(), chapter->Orbs.end())) << chapter->SceneName;
            EXPECT_GE(found.count(chapter->Objective.id), static_cast<std::size_t>(chapter->Objective.requiredCount)) << chapter->SceneName;
            EXPECT_GE(ends, 1) << chapter->SceneName << " has no end";
            for (const auto* icons : {&Game::UIDefines::OBJECTIVE_ICONS, &Game::UIDefines::OBJECTIVE_LARGE_ICONS})
                EXPECT_TRUE(icons->contains(chapter->Objective.id)) << chapter->SceneName << ": no picture for " << chapter->Objective.id;
        }
    }
}

// No text of a screen is cut off or leaves its place, in any language.
TEST_F(Content, TextsFitTheirPlaces) {
    std::filesystem::copy(TestsFolder() + "/../assets/WorldDefinition.s3db", folder / "data");
    // The texts must be there before a canvas is made, for the labels are measured with them.
    Engine::LocalisationHelpers::LocaliseContentItemsFromSQLite();
    for (const std::string& path : Resources::Get().AllPaths(".template")) {
        if (!path.ends_with("Canvas")) continue;
        const auto canvas = Resources::Get().Load<Platform::Template>(path);
        for (const Engine::Language language : {Engine::Language::English, Engine::Language::Welsh, Engine::Language::Serbian,
                                                Engine::Language::Albanian, Engine::Language::BrazilianPortuguese}) {
            // Set before the canvas is made, so that its labels start in this language. Each
            // language gets a fresh copy, and nothing is left over from the one before.
            Engine::Localisation::Get().SetLanguage(language);
            Platform::Object& root = canvas->Instantiate();
            for (const auto* label : root.GetAllBelow<Engine::LocalisedText>()) {
                if (label->localisedTextID.empty() || label->Owner().Get<Engine::LocalisedBestFit>()) continue;  // that one shrinks to fit
                // The room is the label's rectangle and the size that of its laid out text. One
                // unit of excess is allowed for rounding: in a room of 200, a text of 201 passes
                // and one of 201.5 doesn't.
                const Platform::Vector2 room = label->Owner().Rect()->Size(), size = label->Layout().Size;
                EXPECT_TRUE(size.x <= room.x + 1 && size.y <= room.y + 1)
                    << path << ", " << label->Owner().Name << ": \"" << label->text << "\" needs " << size.x << " x " << size.y << " in "
                    << room.x << " x " << room.y;
            }
            root.Destroy();
        }
    }
    // Localisation is shared by the whole program, so the texts would otherwise stay for the tests
    // that follow.
    Engine::Localisation::Get().Clear();
}
