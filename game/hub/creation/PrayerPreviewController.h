#pragma once

#include <memory>

#include "game/data/profile/PrayerDef.h"
#include "game/hub/AbstractMainHUBController.h"
#include "platform/screen/Button.h"
#include "platform/screen/InputField.h"
#include "platform/screen/RawImage.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID PrayerPreviewCanvas = "Prefabs/UI/Canvas/PrayerPreviewCanvas";
}

namespace Game {

// The post as others will see it, and the button that sends it off. Beside it leads back to the editor.
class PrayerPreviewController : public AbstractMainHUBController {
public:
    static constexpr float FADE_TIME = 0.25f;  // seconds
    static constexpr float SENDING_ALPHA = 0.4f;
    static constexpr std::size_t LETTERS = 300;  // of the description: as many as can be read below the picture

    PrayerPreviewController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractMainHUBController(gameManager, parent, true) {}

    Platform::Event<> OnCancel, OnPosted;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

protected:
    std::string ScreenElementName() const override { return UICanvasNames::PrayerPreviewCanvas.StringID; }

private:
    void SetupUI();
    void ActivateUI();
    void Cancel();
    void DescriptionChanged(const std::string& text);
    void StartAudioRecording();
    void OnAudioRecorded(std::shared_ptr<Platform::SoundClip> clip);
    void PostPrayer();
    void SetSending(bool sending);
    void PostPublished();
    void PostFailed();

    std::shared_ptr<PrayerDef> prayerDef;
    Platform::Ref<Platform::RawImage> creationImage;
    Platform::Ref<Platform::Button> postButton, addAudioButton;
    Platform::Ref<Platform::InputField> descriptionInputField;
};

}  // namespace Game
