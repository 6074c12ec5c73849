#pragma once

#include "game/hub/AbstractHUBController.h"
#include "game/hub/creation/PrayerPrefabElements.h"
#include "game/hub/tasks/PullTasks.h"

namespace Game {

class PostPictureTask;

// A post among others: a copy of the card that the start has made. It is handed its post when it is activated first.
class Prayer : public AbstractHUBController {
public:
    static constexpr float FADE_IN_DURATION = 1;                                // seconds
    static constexpr Engine::NamedEvent<Post> DISPLAY_PRAYER{"DisplayPrayer"};  // upwards: it was tapped

    Prayer(Engine::AbstractGameManager& gameManager, AbstractController* parent) : AbstractHUBController(gameManager, parent, false) {}

    int PrayerID() const { return prayerDef->PostID; }
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameLateUpdate(float dt) override;
    void Destroy() override;

    void AddToFeed(Platform::Object& column) { RootTransform->Owner().SetParent(&column, Platform::KeepPose::Local); }
    // Far from the part of the feed that is seen it keeps its place, and nothing else: a feed may hold thousands.
    void SetNear(bool near);
    void UpdateFirebugsCount();

private:
    void SetupUI();
    void ShowMaker();
    void SetImage(const std::shared_ptr<Platform::Texture>& picture);
    void BringImage();
    void LetGoOfImage();
    void Report();
    void UpdateFlagInapropriateButton();

    Post prayerDef;
    Platform::Ref<PrayerPrefabElements> prefabElements;
    std::shared_ptr<PostPictureTask> pictureTask;
    bool isNear = true;
    float fadeTimer = 0;
};

}  // namespace Game
