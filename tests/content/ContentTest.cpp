#include "resources/Resources.h"
#include "scene/SceneFile.h"
#include "support/TinyWorld.h"
#include "ui/tables/UIDefines.h"

using Platform::Resources;

// The real assets. What is named and not there at all is told by art/texts/check.py; here everything that is there must work.
class Content : public TinyWorld {
protected:
    Content() {
        settings.Assets.emplace_back(TESTS_FOLDER "/../assets");
        Runtime();
    }
};

// Each fault is in the log, with the file's name: the fixture reports them all.
TEST_F(Content, EveryFileLoads) {
    for (const char* ending : {".material", ".surface", ".png", ".jpg", ".ogg", ".clips", ".animator", ".glb", ".template"})
        for (const std::string& path : Resources::Get().AllPaths(ending)) EXPECT_TRUE(Resources::Get().LoadAny(path)) << path << ending;
}

TEST_F(Content, EverySceneIsBuilt) {
    for (const std::string& path : Resources::Get().AllPaths(".scene")) {
        const auto scene = Resources::Get().Load<Platform::SceneFile>(path);
        ASSERT_TRUE(scene) << path;
        try {
            for (Platform::Object* root : scene->Build()) root->Destroy();
        } catch (const std::exception& fault) {
            ADD_FAILURE() << fault.what();
        }
    }
}

TEST_F(Content, SharedIconsLieInTheirSheets) {
    using namespace Engine::UIDefines;
    for (const auto* table : {&NOTIFICATION_ICONS, &PRODUCT_ICONS, &OBJECTIVE_ICONS, &OBJECTIVE_LARGE_ICONS})
        for (const auto& [key, icon] : *table) EXPECT_TRUE(Resources::Get().LoadAny(icon.StringID + ":" + icon.SpriteName)) << key << ": " << icon.ToString();
}
