#pragma once

#include "game/hub/AbstractMainHUBController.h"

namespace Game {

enum class PrayerVisibilityType;

// Asks whether the new post is for everybody or for oneself.
class NewPrayerController : public AbstractMainHUBController {
public:
    static constexpr float BORDER_SIZE_FRACTION = 0.02f;  // of the screen's height

    NewPrayerController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractMainHUBController(gameManager, parent, false) {}

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void ToOnline() override;
    void ToOffline() override;

protected:
    std::string ScreenElementName() const override { return "NewPostCanvas"; }

private:
    void ActivateUI();
    void SetupButton(const std::string& name, PrayerVisibilityType visibility);
    void ShowWhetherOnline();
};

}  // namespace Game
