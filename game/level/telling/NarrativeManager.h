#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/framework/utils/TimerManager.h"
#include "engine/ui/tween/AnimationSequence.h"
#include "platform/screen/Image.h"
#include "platform/screen/Text.h"
#include "platform/sound/SoundClip.h"

namespace Game {

// A spoken line. The music goes down under it.
struct NarrativeAudio {
    std::shared_ptr<Platform::SoundClip> clip;  // may be none
    float volume = 1;
    BOOST_DESCRIBE_CLASS(NarrativeAudio, (), (clip, volume), (), ())

    float GetClipLength() const { return clip ? clip->Length() : 0; }  // seconds
    void Play();
    static void Stop();
};

// A line of the level's narrators.
struct NarrativeData {
    enum class Character { Razuza = 0, Guildmaster = 1, None = 2, Rivada = 3 };
    BOOST_DESCRIBE_NESTED_ENUM(Character, Razuza, Guildmaster, None, Rivada)

    std::string text;  // or "locId_…,group"
    NarrativeAudio audio;
    float time = 3;  // seconds that it stays at least; longer while it is spoken, or when no other line waits and it takes longer to read
    Character character = Character::Razuza;
    bool calm = false;  // about something sad or holy: nobody laughs
    BOOST_DESCRIBE_CLASS(NarrativeData, (), (text, audio, time, character, calm), (), ())

    float ReadingTime() const;  // seconds that a child of seven needs

    // In the language of the game: the text, and the clip where there is one.
    void Translate();
    static std::string Translated(const std::string& text);
};
using Narrative = std::vector<NarrativeData>;
void Translate(Narrative& lines);
std::vector<std::string*> TextsOf(std::initializer_list<Narrative*> narratives);

class NarrativeCanvasElements : public Platform::Component {
public:
    std::shared_ptr<Platform::Sprite> razuzaSprite, guildMasterSprite, rivadaSprite, razuzaCalm, guildMasterCalm, rivadaCalm;
    Platform::Ref<Platform::Image> canvasIcon;
    Platform::Ref<Platform::Text> narrativeText;

    const std::shared_ptr<Platform::Sprite>& PortraitFor(const NarrativeData& line) const;

    COMPONENT(NarrativeCanvasElements, Platform::Component, razuzaSprite, guildMasterSprite, rivadaSprite, razuzaCalm, guildMasterCalm,
              rivadaCalm, canvasIcon, narrativeText)
};

// The bar in which narrators tell the story, line by line. A player who stands still for a minute gets a hint.
class NarrativeManager : public Platform::Referable {
public:
    static constexpr const char* CANVAS_FILEPATH = "VUV/UI/NarrativeCanvas";
    static constexpr float HINT_TIME = 60;  // seconds of standing still between hints
    static constexpr int EVERYWHERE = 0;    // a place that nobody leaves

    NarrativeManager();

    void AddNarrative(const Narrative& lines, int place = EVERYWHERE);  // behind those that wait
    void EndNarrative();                                                // all that is and would be said
    bool EndNarrative(int place);  // what was said for there alone; whether there was time to read or hear it
    int NewPlace() { return ++lastPlace; }
    void IdleNarrative(const Narrative& hints);
    void ClearIdleNarrative() { idleNarrative.clear(); }
    void SetVisible(bool visible);  // the lines go on meanwhile
    void FixedUpdate(float dt);
    void Destroy();

private:
    struct Line : NarrativeData {
        int Place;
    };

    void NextNarrative(bool firstNarrative);
    void HandleTimeOver();
    void RemoveNarrative();
    void StartTimer(float seconds, void (NarrativeManager::*callback)());
    void SetCharacter(const NarrativeData& line);
    void Hint();
    void EndHint();
    void FadeBarIn();
    void Play(Engine::AnimationSequence& fade, Engine::AnimationSequence::Callback onComplete = {});

    Platform::Ref<NarrativeCanvasElements> canvasElements;
    Narrative idleNarrative;
    std::vector<Line> linearNarrative;  // the first is on screen while its timer runs
    bool mayGiveWay = false;            // it has been there for its time
    int lastPlace = EVERYWHERE;
    std::shared_ptr<Engine::AnimationSequence> fadeCanvasIn, fadeCanvasOut, fadeNarrativeIn, fadeNarrativeOut;
    std::shared_ptr<Engine::AnimationSequence> narrativeAnimation;  // the one that moves
    std::shared_ptr<Engine::Timer> narrativeTimer, hintTimer;
    int idleHintCount = 1;
    float idleTime = 0;
};

}  // namespace Game
