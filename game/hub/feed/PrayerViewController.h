#pragma once

#include "engine/framework/game/Screen.h"
#include "game/hub/feed/PostsFeedController.h"
#include "game/hub/feed/PrayerViewCreator.h"

namespace Game {

// One post over the feed. It ends when it is closed.
class PrayerViewController : public Engine::Screen<PrayerViewCreator, PostViewControllerArgs> {
public:
    PrayerViewController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<> OnDonated;

    void Deactivate() override;

private:
    void ActivateUI() override;
    void ShowPublic(const Post& post);
    void Donate();
    void ToCreator();
    void Report();
    void UpdateFlagInapropriateButton();
    void Listen();
};

}  // namespace Game
