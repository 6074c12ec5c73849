#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/framework/game/AbstractCanvasController.h"

namespace Game {

// Base of all that the community shows: it knows whether the service can be reached, tells those above when it loads, and says something
// kind where there is nothing to show.
class AbstractHUBController : public Engine::AbstractCanvasController {
public:
    static constexpr Engine::NamedEvent<> REFRESH_REQUEST{"RefreshRequest"};  // downwards: look again
    static constexpr Engine::NamedEvent<> UPDATE_STARTED{"UpdateStarted"};    // upwards, with one of the next for each
    static constexpr Engine::NamedEvent<> UPDATE_ENDED{"UpdateEnded"};
    static constexpr const char* NO_CONTENT_AVAILABLE = "Prefabs/UI/HUB/NoContentAvailable";
    static constexpr float SESSION_PATIENCE = 5;               // seconds that a request waits for the player's sign-in
    static constexpr float NO_CONTENT_HEIGHT_FRACTION = 0.2f;  // of the screen

    using AbstractCanvasController::AbstractCanvasController;

    Platform::Event<Platform::RectTransform*> noContentObjectDestroyed;  // just before

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    virtual void ToOnline() { isOnline = true; }
    virtual void ToOffline() { isOnline = false; }

    // For web tasks: its caller adds them and executes it. It ends with the first fault, and with this screen.
    std::shared_ptr<Engine::TaskChain> CreateHUBWebServiceTaskChain();
    // At most one text at a time.
    std::shared_ptr<Engine::TaskChain> CreateNoContentTextTasks(Platform::Object& parent, const std::string& localisedTextID);
    void DestroyNoContentObject();
    static std::string WhyNothing(const char* textOnline);  // the id of a text; what is told is that there is no connection, or no service

protected:
    Platform::Object* NoContentObject() const { return noContentAvailableObj.Get(); }

    bool isOnline = false;

private:
    void OnUpdateEnded(const Engine::ITask* chain);

    std::vector<const Engine::ITask*> activeHUBTasks;
    Platform::Ref<Platform::Object> noContentAvailableObj;
};

}  // namespace Game
