/*
 * Gathers the tagged pegs of a level, hides them, and passes what they report on to the level's
 * own events. Creation fills the lists of pegs, timers and sounds that the later calls walk
 * through; the start and end of the game then send a wave over the pegs and switch timers and
 * sounds along with it. The wave starts one routine for each peg, with a delay that grows from peg
 * to peg, and the last routine tells when it is over. The lists hold references that are tested
 * before use, as pegs can go while the level runs.
 */
#include "game/dezod/level/DezodLevelBehaviour.h"

#include <algorithm>

#include "game/dezod/level/ObjectAnimators.h"
#include "game/dezod/level/ScaleObject.h"
#include "game/dezod/pegs/ObjectiveEventDispatcher.h"
#include "game/dezod/pegs/PegAudio.h"
#include "game/dezod/pegs/PegBehaviour.h"
#include "game/dezod/pegs/PegHealth.h"
#include "game/dezod/pegs/PegKinds.h"
#include "platform/core/Random.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "platform/sound/SoundSource.h"

using namespace Platform;

namespace Game::Dezod {

REGISTER_COMPONENT(DezodLevelPegActiveToggler)
REGISTER_COMPONENT(DezodLevelBehaviour)

// --- The wave ---

DezodLevelPegActiveToggler::Pegs DezodLevelPegActiveToggler::SanitizePegs(const Pegs& toSanitize) {
    Pegs pegs;
    for (PegBehaviour* peg : toSanitize)
        if (peg && std::ranges::find(pegs, peg) == pegs.end()) pegs.push_back(peg);
    return pegs;
}

DezodLevelPegActiveToggler::Pegs& DezodLevelPegActiveToggler::SortMexicanWave(Pegs& pegs) {
    // Stable, so pegs with the same x keep the order in which they were found.
    std::ranges::stable_sort(pegs, {}, [](const PegBehaviour* peg) { return peg->Owner().Transform.LocalPosition().x; });
    return pegs;
}

void DezodLevelPegActiveToggler::Run(const Pegs& all, bool active) {
    Pegs pegs = SanitizePegs(all);
    // Counted after nulls and duplicates are out, so one peg listed twice is no wave either, and
    // OnWaveEnded is not raised.
    if (pegs.size() < 2) return;
    SortMexicanWave(pegs);
    float delay = BASE_DELAY;
    for (PegBehaviour* peg : pegs) {
        // Raised before it is used: when showing, the first peg waits 0.05 + 0.01 = 0.06 seconds
        // and the third 0.08; when hiding, 0.07 and 0.11.
        delay += active ? DELAY_IN : DELAY_OUT;
        // The Ref lets the routine notice that its peg has gone during the delay. Only one routine
        // gets isLast, because no peg is in the list twice.
        StartRoutine([this, peg = Ref<PegBehaviour>(peg), active, delay, isLast = peg == pegs.back()] {
            return SetActive(peg, active, delay, isLast);
        });
    }
}

// The arguments are taken by value, so the coroutine keeps its own copies across the waits.
Routine DezodLevelPegActiveToggler::SetActive(Ref<PegBehaviour> peg, bool active, float delay, bool isLast) {
    co_await Seconds(delay);
    if (peg) {
        active ? peg->Show() : peg->Hide(false);
        OnPegActiveStateChanged.Raise();
    }
    // This stands outside the test for the peg, so the wave ends properly even if its last peg is
    // gone by then.
    if (!isLast) co_return;
    // Twice the growing time, 2 * 0.15 = 0.3 seconds, so listeners look again only after the last
    // peg has settled.
    co_await Seconds(2 * ScaleObjectIn::ANIMATION_DURATION);
    OnWaveEnded.Raise();
}

// --- The level ---

void DezodLevelBehaviour::OnCreated() {
    SetupLevel(Scenes::Get().FindAllTagged(PEG_TAG));
    // OnGameStart and OnGameEnded use the toggler without a test, so they must not be called
    // before this.
    pegActiveToggler = &Owner().Add<DezodLevelPegActiveToggler>();
    pegActiveToggler->OnPegActiveStateChanged += Bind<&DezodLevelBehaviour::HandleLevelChanged>(this);
    // The aim line saw the last ones while they were still small.
    pegActiveToggler->OnWaveEnded += Bind<&DezodLevelBehaviour::HandleLevelChanged>(this);
    // Asked once, here: an animator added later does not make OnStep report changes. ObjectFader
    // is not asked for, as it changes only the alpha of a picture.
    hasMovingPegs = Owner().GetBelow<AbstractObjectAnimator>() || Owner().GetBelow<ObjectRotateAround>();
}

void DezodLevelBehaviour::OnStep() {
    if (hasMovingPegs) OnLevelChanged.Raise();
}

void DezodLevelBehaviour::SetupLevel(const std::vector<Object*>& found) {
    for (Object* peg : found) {
        pegs.emplace_back(peg);
        SetupPeg(*peg);
    }
}

void DezodLevelBehaviour::SetupPeg(Object& peg) {
    const auto changed = Bind<&DezodLevelBehaviour::HandleLevelChanged>(this);
    for (Component* component : peg.Components()) {
        if (auto* blinking = As<PegActiveTimer>(component)) {
            blinking->OnActive += changed;
            blinking->OnInactive += changed;
        }
        // This is set with =, so it replaces an earlier callback, while the events around it take
        // further listeners.
        if (auto* health = As<PegHealth>(component)) health->QueueDeath = Bind<&DezodLevelBehaviour::HandleObjectRemovalRequest>(this);
        // TimedEventDispatcher derives from this type, so its reports are bound here too; the list
        // of timers below serves only to switch their clocks.
        if (auto* dispatcher = As<LevelEventDispatcher>(component))
            dispatcher->OnEventTriggered += Bind<&DezodLevelBehaviour::HandleEvent>(this);
    }
    for (PegAudioPlayer* player : peg.GetAllBelow<PegAudioPlayer>(Object::Include::Shown))
        player->PlayAudioClip = Bind<&DezodLevelBehaviour::HandlePlayAudio>(this);
    if (auto* source = peg.Get<SoundSource>()) pegAudioSources.emplace_back(source);
    if (auto* timer = peg.Get<TimedEventDispatcher>()) timedEventDispatchers.emplace_back(timer);
    // Pegs start out hidden, and the wave in OnGameStart brings them in.
    if (auto* body = peg.Get<PegBehaviour>()) {
        body->Initialize();
        body->Hide(true);
    }
}

std::vector<PegBehaviour*> DezodLevelBehaviour::PegsThere() const {
    std::vector<PegBehaviour*> there;
    for (const Ref<Object>& peg : pegs)
        if (auto* body = peg ? peg->Get<PegBehaviour>() : nullptr) there.push_back(body);
    return there;
}

void DezodLevelBehaviour::SetObjectives(int amount) {
    std::vector<ObjectiveEventDispatcher*> left = Owner().GetAllBelow<ObjectiveEventDispatcher>();
    // Draws without putting back: a chosen one is erased, so it cannot be picked twice. With 3
    // candidates and an amount of 5 the loop ends after 3; an amount of zero or less picks none.
    for (; amount > 0 && !left.empty(); --amount) {
        const auto pick = left.begin() + Random::Get().Index(static_cast<int>(left.size()));
        (*pick)->SetActive(true);
        left.erase(pick);
    }
}

// --- The game's course ---

void DezodLevelBehaviour::OnGameStart() {
    pegActiveToggler->Show(PegsThere());
    SetTimersActive(true);
    ForEachSource(&SoundSource::Start);
}

void DezodLevelBehaviour::OnGameEnded() {
    SetTimersActive(false);
    pegActiveToggler->Hide(PegsThere());
    ForEachSource(&SoundSource::Stop);
}

void DezodLevelBehaviour::HandleGamePaused() {
    SetTimersActive(false);
    ForEachSource(&SoundSource::Pause);
}

void DezodLevelBehaviour::HandleGameUnpaused() {
    SetTimersActive(true);
    ForEachSource(&SoundSource::Start);
}

void DezodLevelBehaviour::SetTimersActive(bool active) {
    // A timer that is switched off keeps its elapsed time, so after a pause it goes on from where
    // it stood.
    for (const Ref<TimedEventDispatcher>& timer : timedEventDispatchers)
        if (timer) timer->SetActive(active);
}

void DezodLevelBehaviour::ForEachSource(void (SoundSource::*call)()) {
    for (const Ref<SoundSource>& source : pegAudioSources)
        if (source) (source.Get()->*call)();
}

}  // namespace Game::Dezod
