/*
 * Shows the story in a bar, one line after another, and a random hint when the player stands still
 * and no line waits. Lines go into linearNarrative; NextNarrative shows the first and starts its
 * timer, HandleTimeOver may leave it for slow readers, and RemoveNarrative drops it and fades on
 * to the next. While narrativeTimer is set, the first line is on screen; without it, whatever is
 * queued is still unseen. FixedUpdate has to run steadily, as it moves the fades and watches for
 * the time of a hint.
 */
#include "game/level/telling/NarrativeManager.h"

#include "engine/services/audio/AudioDefines.h"
#include "engine/services/localisation/Localisation.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "engine/ui/tween/Animations.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVAudioManager.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/core/Random.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/OpacityGroup.h"

using namespace Platform;

namespace Game {

using Engine::AudioDefines::VOICEOVER;

namespace {

constexpr float FADE_TIME = 1;  // seconds
// Where the text begins with a portrait beside it, and without.
constexpr float TEXT_BESIDE_PORTRAIT = 0.25f, TEXT_ALONE = 0.1f;

}  // namespace

REGISTER_COMPONENT(NarrativeCanvasElements)

const std::shared_ptr<Sprite>& NarrativeCanvasElements::PortraitFor(const NarrativeData& line) const {
    switch (line.character) {
        case NarrativeData::Character::Guildmaster: return line.calm ? guildMasterCalm : guildMasterSprite;
        case NarrativeData::Character::Rivada: return line.calm ? rivadaCalm : rivadaSprite;
        default: return line.calm ? razuzaCalm : razuzaSprite;
    }
}

void NarrativeAudio::Play() {
    if (!clip) return;
    if (Loop::Get().TimeScale() > 1) return Stop();  // nobody speaks while a scene is skipped
    VUVAudioManager& sounds = VUVAudioManager::Instance();
    // The level's override replaces the line's own volume and stays in it.
    if (sounds.AudioManager && sounds.AudioManager->overrideNarrativeVolume) volume = sounds.AudioManager->narrativeOverrideVolume;
    sounds.PlayClip(clip, volume, VOICEOVER);
}

void NarrativeAudio::Stop() {
    constexpr float FADE = 0.3f;  // seconds
    VUVAudioManager::Instance().StopMusic(VOICEOVER, FADE);
}

void NarrativeData::Translate() {
    // The clip goes first: it is looked up by the stored text, which the next line overwrites.
    audio.clip = Engine::LocalisationHelpers::GetTranslatedAudioClip(text, audio.clip);
    text = Translated(text);
}
std::string NarrativeData::Translated(const std::string& text) {
    const std::string translated = Engine::LocalisationHelpers::GetTranslationFromStoredText(text);
    // Text without a translation stays as it is, so plain sentences pass through.
    return translated == Engine::Localisation::INVALID_LOCALISATION_ID ? text : translated;
}

void Translate(Narrative& lines) {
    for (NarrativeData& line : lines) line.Translate();
}
// Pointers into the lines themselves: they hold until one of the narratives grows, shrinks or goes
// away.
std::vector<std::string*> TextsOf(std::initializer_list<Narrative*> narratives) {
    std::vector<std::string*> texts;
    for (Narrative* lines : narratives)
        for (NarrativeData& line : *lines) texts.push_back(&line.text);
    return texts;
}

float NarrativeData::ReadingTime() const {
    constexpr float BEGINNING = 1, WORD = 0.9f;  // seconds
    // Words are counted by their spaces: nine spaces make ten words and 1 + 0.9 * 10 = 10 seconds.
    return BEGINNING + WORD * static_cast<float>(1 + std::count(text.begin(), text.end(), ' '));
}

NarrativeManager::NarrativeManager() {
    const auto canvas = Resources::Get().Load<Template>(CANVAS_FILEPATH);
    if (!canvas) throw std::runtime_error(std::string("There is no ") + CANVAS_FILEPATH);
    Object& root = canvas->Instantiate();
    canvasElements = root.Get<NarrativeCanvasElements>();
    root.Get<OpacityGroup>()->alpha = 0;
    canvasElements->narrativeText->text.clear();
    const auto fade = [](Object& element, float from, float to) {
        auto sequence = std::make_shared<Engine::AnimationSequence>(false);
        sequence->Fade(&element, FADE_TIME, from, to);
        return sequence;
    };
    Object& text = canvasElements->narrativeText->Owner();
    fadeCanvasIn = fade(root, 0, 1);
    fadeCanvasOut = fade(root, 1, 0);
    fadeNarrativeIn = fade(text, 0, 1);
    fadeNarrativeOut = fade(text, 1, 0);
}

void NarrativeManager::Destroy() {
    if (canvasElements) canvasElements->Owner().Destroy();
}

void NarrativeManager::SetVisible(bool visible) {
    if (canvasElements) canvasElements->Owner().SetActive(visible);
}

void NarrativeManager::Play(Engine::AnimationSequence& fade, Engine::AnimationSequence::Callback onComplete) {
    // FixedUpdate moves only the fade kept in narrativeAnimation. Starting another leaves the
    // former one halfway, which is why FadeBarIn and NextNarrative set the alpha themselves.
    for (const auto& known : {fadeCanvasIn, fadeCanvasOut, fadeNarrativeIn, fadeNarrativeOut})
        if (known.get() == &fade) narrativeAnimation = known;
    fade.Play(std::move(onComplete));
}

// With its text, which may have been on its way out.
void NarrativeManager::FadeBarIn() {
    Engine::UIFadeAnimation::SetAlpha(canvasElements->narrativeText->Owner(), 1);
    Play(*fadeCanvasIn);
}

// --- Story lines ---

void NarrativeManager::AddNarrative(const Narrative& lines, int place) {
    if (lines.empty()) return;
    const bool wasSilent = linearNarrative.empty();
    for (const NarrativeData& line : lines) linearNarrative.push_back({line, place});
    if (wasSilent) return NextNarrative(true);
    // The line on screen has had its time and stayed only for slow readers, so the new ones
    // needn't wait for it.
    if (narrativeTimer && mayGiveWay) RemoveNarrative();
}

void NarrativeManager::EndNarrative() {
    if (linearNarrative.empty()) return;
    // The first stays for RemoveNarrative, which takes it out, finds nothing behind it and lets
    // the bar fade.
    linearNarrative.erase(linearNarrative.begin() + 1, linearNarrative.end());
    RemoveNarrative();
}

bool NarrativeManager::EndNarrative(int place) {
    // The line on screen is left out here, as it may have to finish; between two lines the first
    // is unseen too and can go like the rest.
    const auto shown = linearNarrative.begin() + (narrativeTimer ? 1 : 0);
    const auto unsaid = std::remove_if(shown, linearNarrative.end(), [&](const Line& line) { return line.Place == place; });
    bool wasHeard = unsaid == linearNarrative.end();
    linearNarrative.erase(unsaid, linearNarrative.end());
    if (!narrativeTimer || linearNarrative.front().Place != place) return wasHeard;
    // A clip of 5 seconds gets a new timer of 2 when 3 have passed. Once mayGiveWay is set, the
    // speech is over and Elapsed belongs to the reading time, so it no longer counts.
    if (const float unspoken = linearNarrative.front().audio.GetClipLength() - narrativeTimer->Elapsed; !mayGiveWay && unspoken > 0) {
        VUVManager::Instance()->TimerManager.CancelTimer(narrativeTimer);
        StartTimer(unspoken, &NarrativeManager::RemoveNarrative);  // nobody is cut short
        return wasHeard;
    }
    // Dropped lines, or one removed before its time was up, count as not heard.
    wasHeard = wasHeard && mayGiveWay;
    RemoveNarrative();
    return wasHeard;
}

void NarrativeManager::NextNarrative(bool firstNarrative) {
    if (linearNarrative.empty()) return Play(*fadeCanvasOut);  // its place was left meanwhile
    // A hint that is still shown makes way: the bar stays where it is.
    float& alpha = canvasElements->Owner().Get<OpacityGroup>()->alpha;
    // std::exchange comes first so that the hint is forgotten whatever the alpha; EndHint then
    // finds no timer and leaves the bar alone.
    const bool barIsShown = std::exchange(hintTimer, nullptr) || alpha > 0.2f;
    if (barIsShown) alpha = 1;  // it may have been on its way out
    NarrativeData& line = linearNarrative.front();
    SetCharacter(line);
    canvasElements->narrativeText->text = line.text;
    line.audio.Play();
    if (firstNarrative && !barIsShown)
        FadeBarIn();
    else
        Play(*fadeNarrativeIn);
    mayGiveWay = false;
    // A clip of 2 seconds with a time of 3 stays for 3 before HandleTimeOver looks at it.
    StartTimer(std::max(line.audio.GetClipLength(), line.time), &NarrativeManager::HandleTimeOver);
}

void NarrativeManager::StartTimer(float seconds, void (NarrativeManager::*callback)()) {
    narrativeTimer = VUVManager::Instance()->TimerManager.RequestTimer(seconds, Bind(this, [this, callback] { (this->*callback)(); }));
}

// Whoever reads slowly may read on until there is something new.
void NarrativeManager::HandleTimeOver() {
    const NarrativeData& line = linearNarrative.front();
    // Ten words need 10 seconds; after a clip of 4 that leaves 6, unless another line waits.
    const float rest = line.ReadingTime() - std::max(line.audio.GetClipLength(), line.time);
    if (rest <= 0 || linearNarrative.size() > 1) return RemoveNarrative();
    mayGiveWay = true;
    StartTimer(rest, &NarrativeManager::RemoveNarrative);
}

void NarrativeManager::SetCharacter(const NarrativeData& line) {
    const bool nobody = line.character == NarrativeData::Character::None;
    canvasElements->canvasIcon->SetEnabled(!nobody);
    RectTransform& text = *canvasElements->narrativeText->Owner().Rect();
    text.SetAnchors({nobody ? TEXT_ALONE : TEXT_BESIDE_PORTRAIT, text.AnchorMin().y}, text.AnchorMax());
    if (!nobody) canvasElements->canvasIcon->Sprite = canvasElements->PortraitFor(line);
}

// Whoever speaks finishes the sentence.
void NarrativeManager::RemoveNarrative() {
    linearNarrative.erase(linearNarrative.begin());
    // Without a timer the next line counts as unseen while the old text fades out; EndNarrative
    // relies on that.
    VUVManager::Instance()->TimerManager.CancelTimer(std::exchange(narrativeTimer, nullptr));
    if (linearNarrative.empty())
        Play(*fadeCanvasOut);
    else
        Play(*fadeNarrativeOut, Bind(this, [this] { NextNarrative(false); }));
}

// --- Hints ---

void NarrativeManager::IdleNarrative(const Narrative& hints) {
    idleNarrative.insert(idleNarrative.end(), hints.begin(), hints.end());
}

void NarrativeManager::FixedUpdate(float dt) {
    // Held in a copy, since the end of a fade may start another and change narrativeAnimation.
    if (const auto animation = narrativeAnimation; animation && animation->IsPlaying) animation->GameUpdate(dt);
    const VUVManager* level = VUVManager::Instance();
    if (!level || !level->Player) return;
    const float playerIdle = level->Player->IdleTime();
    // Less idle time than at the last hint means the player has moved: after a hint at 60 seconds,
    // idleHintCount goes from 2 back to 1.
    if (idleTime > playerIdle) {
        idleHintCount = 1;
        idleTime = playerIdle;
    }
    // Without controls the next hint moves to the next full minute: at 130 seconds the count is 1
    // + 2 = 3, so nothing comes before 180.
    if (!level->Player->ControlsEnabled()) idleHintCount = 1 + static_cast<int>(playerIdle / HINT_TIME);  // it listens to others
    // A hint waits while the story is told.
    if (playerIdle < static_cast<float>(idleHintCount) * HINT_TIME || !linearNarrative.empty()) return;
    ++idleHintCount;
    idleTime = playerIdle;
    Hint();
}

void NarrativeManager::Hint() {
    if (idleNarrative.empty()) return;
    const NarrativeData& hint = idleNarrative[Random::Get().Index(static_cast<int>(idleNarrative.size()))];
    canvasElements->narrativeText->text = hint.text;
    FadeBarIn();
    hintTimer =
        VUVManager::Instance()->TimerManager.RequestTimer(std::max(hint.time, hint.ReadingTime()), Bind<&NarrativeManager::EndHint>(this));
    hintTimer->Start();
}

void NarrativeManager::EndHint() {
    // No timer here means a story line has taken the bar over, and it must stay.
    if (std::exchange(hintTimer, nullptr) && linearNarrative.empty()) Play(*fadeCanvasOut);
}

}  // namespace Game
