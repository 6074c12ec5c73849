#include "game/level/screens/VUVDebugMenu.h"

#include "game/level/goals/EndGameArea.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/AbstractVuvBridge.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/telling/CutsceneInputController.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Button.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(VUVDebugMenu)

void VUVDebugMenu::Wire(const char* name, std::function<void()> action) {
    if (const Object* button = Owner().Find(name)) button->Get<Button>()->Clicked += Bind(this, std::move(action));
}

void VUVDebugMenu::OnStart() {
    const Ref<VUVMainCamera> camera = VUVManager::Instance()->mainCamera;
    const Ref<PlayerController> player = VUVManager::Instance()->Player;
    Wire("CullingMaskDefault", [camera] { camera->ResetCullingMask(); });
    Wire("CullingMaskRoaming", [camera] { camera->RoamingCullingMasks(); });
    Wire("GraphicQualityDecrease", [] { Graphics::Get().SetQuality(Graphics::Get().Quality() - 1); });
    Wire("GraphicQualityIncrease", [] { Graphics::Get().SetQuality(Graphics::Get().Quality() + 1); });
    Wire("CheatRespawn", [player] { player->Respawn(); });
    Wire("CheatSuicide", [player] { player->Dead(); });
    Wire("CheatNext", [] {
        if (auto* end = Scenes::Get().FindFirst<EndGameArea>()) end->GoNextLevel();
    });
    Wire("CheatFinish", [bridge = AbstractVuvBridge::Instance().shared_from_this()] { bridge->EndSession(); });
    Wire("CheatSkipCutscene", [] {
        for (auto* cutscene : Scenes::Get().FindAll<CutsceneInputController>()) cutscene->SkipCutscene();
    });
    Wire("CloseMenu", [this] { Owner().SetActive(false); });
}

}  // namespace Game
