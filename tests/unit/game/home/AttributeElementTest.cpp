/*
 * Builds a row of the talents from its prefab and spends a point through its button. The row only
 * reports the click; the callback given to Setup changes the data and then asks the row to draw
 * itself again.
 */
#include "engine/services/localisation/Localisation.h"
#include "game/data/definitions/GameDefines.h"
#include "game/home/talents/AttributeElement.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"
#include "platform/scene/SceneFile.h"
#include "support/Folders.h"
#include "support/TinyWorld.h"

using namespace Game;

// A point goes to the talent whose button is pressed; without points to spend there is no button.
TEST_F(TinyWorld, ARowOfTheTalentsSpendsPoints) {
    // The folder has to be in the settings before Runtime() is called, or the prefab could not be
    // loaded from it.
    settings.Assets.emplace_back(TestsFolder() + "/../assets");
    Runtime();
    Engine::Localisation& texts = Engine::Localisation::Get();
    texts.AddLocalisedData(Engine::Language::Welsh, "interface.Attribute_DisplayName_QuickClimber", "Dringwr Da", "Main");
    const auto row = Platform::Resources::Get().Load<Platform::Template>(GameDefines::AttributeElementPrefab.StringID);
    auto& element = *row->Instantiate().Get<AttributeElement>();
    AttributePointData data;
    element.Setup(AttributeType::QuickClimber, data, [&](AttributeElement& chosen) {
        data.AssignAttributePoint(chosen.AttributeType);
        chosen.RefreshUI();
    });
    EXPECT_EQ(element.attributeTitle->text, "Dringwr Da");
    // The texts are shared through Get(), so the Welsh entry is taken out once the title has been
    // read.
    texts.Clear();
    EXPECT_TRUE(element.addPointButton->Owner().Active());
    element.addPointButton->Click();
    EXPECT_EQ(element.pointAmount->text, "1");
    // The button was there before the click and is gone after it: fresh data holds exactly one
    // point.
    EXPECT_FALSE(element.addPointButton->Owner().Active());
}
