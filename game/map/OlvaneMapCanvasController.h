#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LiveView.h"
#include "game/characters/CharacterVisuals.h"
#include "platform/render/Camera.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

// The drawn city. It lies in the world, as large as the screen, and its camera can look closer at each place.
class OlvaneMapCanvasElements : public Platform::Component {
public:
    struct MapArea {
        Platform::Ref<Platform::Camera> areaCamera;  // never switched on: how the place is looked at
        Platform::Ref<Platform::Image> areaImage;    // its light, while it is looked at
        std::string contentType;
        float fadeDuration = 2.5f, maxFade = 0.75f, minFade = 0.33f;  // of the light's pulse: seconds, opacity
        float timer = 0;                                              // 0 to 1 through a pulse

        void UpdateMapArea();
        BOOST_DESCRIBE_CLASS(MapArea, (), (areaCamera, areaImage, contentType, fadeDuration, maxFade, minFade), (), ())
    };
    std::vector<MapArea> mapAreas;
    Platform::Ref<Platform::Camera> mainCamera;
    std::vector<Platform::Ref<Home::CharacterVisuals>> randomCitizenVisuals;  // look different on every visit
    Platform::Ref<Engine::LiveView> AvatarView;
    Platform::Ref<Platform::Button> AvatarButton;     // over it: a greeting is answered
    std::shared_ptr<Platform::Template> avatarStage;  // a camera, and the player's avatar

    void FitScreen();

    void OnStart() override;
    void OnFrame() override;
    COMPONENT(OlvaneMapCanvasElements, Platform::Component, mapAreas, mainCamera, randomCitizenVisuals, AvatarView, AvatarButton,
              avatarStage)
};

// The map's own canvas, with the player in it. The HUD tells it where to look.
class OlvaneMapCanvasController : public Engine::Screen<OlvaneMapCanvasElements> {
public:
    static constexpr float ZOOM_TIME = 0.75f;  // seconds

    OlvaneMapCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;

    // Glides to a place, or back to the whole city; then tells whoever asked.
    using ZoomCallback = Platform::Callback<void(const std::string&)>;
    void OnZoomContent(const std::string& contentType, bool zoomIn, ZoomCallback onContentFinished);

private:
    void ActivateUI() override;
    void ShowAvatar();
    void ShowWalkers();
    static Platform::Routine AnimateCamera(Platform::Ref<OlvaneMapCanvasController> map, Platform::Vector3 wantedPos, float wantedSize);

    Platform::Vector3 originalPosition = {0, 0, 0};
    float originalSize = 0;
    ZoomCallback OnFinishedTransition;
    std::string currentContentType;
};

}  // namespace Game
