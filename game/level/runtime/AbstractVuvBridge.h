#pragma once

#include <memory>
#include <string>

#include "game/data/definitions/VUVDefinition.h"
#include "platform/core/Event.h"
#include "platform/scene/Object.h"

namespace Game {

// What a story level and the game round it know of each other. The level tells it what the player has reached, and asks it for the player's
// looks; it tells the level when to begin. One is registered at a time.
class AbstractVuvBridge : public Platform::Referable, public std::enable_shared_from_this<AbstractVuvBridge> {
public:
    using Notice = Platform::Callback<void()>;

    // The registered one; a level that runs without the game gets one of its own.
    static AbstractVuvBridge& Instance();
    static void Register(std::shared_ptr<AbstractVuvBridge> newInstance);
    static void DestroyInstance();
    static void NotifyVuvSceneLoaded(const std::string& currentScene);  // the level has started

    const VUVChapterDefinition* CurrentChapter = nullptr;
    std::string CurrentScene;
    void SetChapter(const VUVChapterDefinition* chapter) { CurrentChapter = chapter; }
    bool HasOlvane() const { return hasOlvane; }  // the game is there, and says when to begin

    // Listens to all that the scene reports.
    virtual void Init();
    // Hears nothing more.
    virtual void Destroy();
    virtual Platform::Object& CreatePlayerAvatar() = 0;

    // The level's beginning: when the loading screen starts to fade, and when the player wants to play.
    void RegisterLoadingScreenFadeCallbacks(Notice onFadeStarted) { fadeStartedCallback = std::move(onFadeStarted); }
    void RegisterGameStartCallbacks(Notice onObjectivesTouchAreaClicked) {
        objectivesTouchAreaClicked = std::move(onObjectivesTouchAreaClicked);
    }
    void NotifyLoadingScreenFadeStarted() { fadeStartedCallback(); }
    void NotifyOnObjectivesTouchAreaClicked() { objectivesTouchAreaClicked(); }

    bool HasCutsceneOnStart = false;  // the scene begins with one
    void StartCutsceneIfAny();

    void EndSession() { HandleAreaComplete({}); }  // as if the player had reached the chapter's end
    virtual void HandleReturnToOlvane() { Destroy(); }

    // --- What the scene reports ---
    virtual void HandleAreaStart(const std::string&) {}
    virtual void HandleAreaComplete(const std::string& nextScene);  // empty: the chapter is complete
    virtual void HandleObjectiveTriggerActivated(const std::string& /*objective*/, int /*index*/) {}
    virtual void HandleCollectedItem(const std::string& /*id*/) {}
    virtual void HandleProgressEvent(int /*index*/) {}
    virtual void HandleCutsceneStarted(const std::string&) {}
    virtual void HandleCutsceneComplete(const std::string&) {}
    virtual void HandleLoadingScreenFadeComplete() {}

protected:
    explicit AbstractVuvBridge(bool hasOlvane) : hasOlvane(hasOlvane) {}
    static Platform::Object& InstantiateAvatar(bool male);

private:
    bool hasOlvane;
    Notice fadeStartedCallback, objectivesTouchAreaClicked;
};

}  // namespace Game
