/*
 * Declares the panel of an open story and the component with the parts of one question button. The
 * panel owns its audio player, while the controls and the bridge are handed to it in the
 * initialisation and activation data. A caller sets the story with ChangeTimelineEvent before
 * LoadAudioFile, which does nothing without one.
 */
#pragma once

#include <map>
#include <memory>

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/data/definitions/Timeline.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/Text.h"

namespace Game {

class HallOfMemoryBridge;
class StoryAudioPlayer;
class TimelineCanvasElements;

// One of the buttons below a story, for a question about it.
class TimelinePromptElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> Button;
    Platform::Ref<Platform::Image> BackgroundImage, PaperImage;
    // Stands in for the number while the question is locked.
    Platform::Ref<Platform::Text> QuestionMark;
    Platform::Ref<Platform::Image> NotificationIcon;
    Platform::Ref<Platform::Text> Index;
    COMPONENT(TimelinePromptElements, Platform::Component, Button, BackgroundImage, PaperImage, QuestionMark, NotificationIcon, Index)
};

// The open story: its title, its questions and its reading. Initialised with the screen's controls, activated with the bridge.
class TimelineEventDetailsController : public Engine::AbstractCanvasController {
public:
    static constexpr int MAX_PROMPT_AMOUNT = 12;
    static constexpr float MUSIC_FADE_TIME = 0.5f;  // seconds
    // Carries the ID of the question that is to be opened.
    static constexpr Engine::NamedEvent<std::string> PROMPT_CLICKED_EVENT{"PromptClicked"};
    // Sent before another story is set up, and when a question has been closed.
    static constexpr Engine::NamedEvent PROMPTS_RESET{"PromptsReset"};

    TimelineEventDetailsController(Engine::AbstractGameManager& gameManager, AbstractController* parent);
    // Defined in the source file, because StoryAudioPlayer is only declared here and the
    // unique_ptr needs the complete type to delete it.
    ~TimelineEventDetailsController() override;

    // Null while no story is open; code that uses it has to check or run after
    // ChangeTimelineEvent.
    std::shared_ptr<const TimelineEvent> CurrentTimelineEvent;
    // The method has the same name as the type, which is why the type is written with Game:: in
    // this class.
    Game::StoryAudioPlayer& StoryAudioPlayer() const { return *audioPlayer; }

    void ChangeTimelineEvent(std::shared_ptr<const TimelineEvent> evt, const std::string& promptIdToOpen = {});
    void ClearCurrentEvent(float percentRead);  // -1: nobody knows
    void LoadAudioFile();
    void HandlePromptClosed();
    // For authors: the page that is read ends here.
    void RecordPagingAudioTime(float playbackTime);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameUpdate(float dt) override;
    void Deactivate() override;
    void Destroy() override;

private:
    void LinkNarrationToMusic();
    void ReportAudioStopped() const;
    void ShowPrompts(const std::string& promptIdToOpen);
    Platform::Object& CreatePrompts(const std::string& promptIdToOpen);
    void CreatePrompt(const std::string& promptId, Platform::Object& group, int number);
    void PromptClicked(const std::string& promptId, const Platform::Ref<TimelinePromptElements>& prompt);

    Platform::Ref<TimelineCanvasElements> elements;
    // Null until activation is asked for, so Deactivate checks it.
    Platform::Ref<HallOfMemoryBridge> hallBridge;
    std::unique_ptr<Game::StoryAudioPlayer> audioPlayer;
    // The key is the story's ContentID.
    std::map<std::string, Platform::Ref<Platform::Object>> promptsDictionary;  // by story
    // The row that is visible now, also held by the map, or null.
    Platform::Ref<Platform::Object> shownPrompts;
};

}  // namespace Game
