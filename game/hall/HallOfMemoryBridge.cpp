#include "game/hall/HallOfMemoryBridge.h"

#include "engine/framework/world/CameraManagerBehaviour.h"
#include "engine/services/audio/AudioPlayerBehaviour.h"
#include "game/hall/narration/TimelineAudioButton.h"
#include "game/hall/prompts/PromptScreenPositionController.h"
#include "game/hall/ring/CarouselAnimator.h"
#include "game/hall/ring/CarouselItem.h"
#include "game/hall/scroll/ScrollRetrievalArm.h"
#include "game/hall/scroll/StoryDisplayScroll.h"
#include "platform/render/Camera.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Button.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/Text.h"

namespace Game {

REGISTER_COMPONENT(HallOfMemoryBridge)

HallOfMemoryBridge& HallOfMemoryBridge::OfScene() {
    auto* bridge = Platform::Scenes::Get().FindFirst<HallOfMemoryBridge>();
    if (!bridge) throw std::runtime_error("The scene " + Platform::Scenes::Get().CurrentName() + " has no HallOfMemoryBridge");
    return *bridge;
}

}  // namespace Game
