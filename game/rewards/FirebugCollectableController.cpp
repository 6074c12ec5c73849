#include "game/rewards/FirebugCollectableController.h"

#include "engine/services/audio/AudioDefines.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/rewards/CollectedFirebugEffect.h"
#include "platform/core/Guard.h"
#include "platform/core/Random.h"
#include "platform/render/Graphics.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID FirebugCollectableCanvas = "Prefabs/UI/Canvas/FirebugCollectableCanvas";
}

using namespace Engine;
using Platform::Object;

namespace Game {

REGISTER_COMPONENT(FirebugCollectableElements)

FirebugCollectableController::FirebugCollectableController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::FirebugCollectableCanvas, {AudioDefines::SoundFX::FirebugCollect}),
      audioThrottler(std::make_shared<AudioThrottler>(*gameManager.AudioManager, 0.08f)) {
    args = std::make_shared<bool>(true);
}

void FirebugCollectableController::ShowUI(bool state) {
    for (const auto& button : collectableList)
        if (button) button->Owner().SetActive(state);
}

void FirebugCollectableController::MoveCollectionPoint(const Platform::RectTransform& newCollectionPoint) {
    elements->collectionPosition->Owner().Transform.SetPosition(newCollectionPoint.Owner().Transform.Position());
}

// --- Placing ---

void FirebugCollectableController::ActivateUI() {
    firebugData = &AsGameManager(gameManager).Profile().CollectableFirebugs;
    if (!*args) return;
    for (const int place : std::vector(firebugData->firebugPositionIndexes)) CreateFirebugCollectable(place);
    for (int due = firebugData->FirebugSpawnAmount(); due > 0; --due)
        if (const std::optional<int> place = FreePlace()) {
            CreateFirebugCollectable(*place);
            firebugData->SpawnedFirebugCollectable(*place);
        }
}

std::optional<int> FirebugCollectableController::FreePlace() const {
    std::vector<int> free;
    const auto& places = elements->firebugCollectables;
    for (int place = 0; place < static_cast<int>(places.size()); ++place)
        if (places[place] && !places[place]->Owner().Active() && std::ranges::count(collectableList, places[place]) == 0)
            free.push_back(place);
    if (free.empty()) return {};
    return free[Platform::Random::Get().Index(static_cast<int>(free.size()))];
}

// A stored place that the canvas lacks, or that is taken, is passed over.
void FirebugCollectableController::CreateFirebugCollectable(int place) {
    const auto& places = elements->firebugCollectables;
    if (place < 0 || place >= static_cast<int>(places.size()) || !places[place]) return;
    if (std::ranges::count(collectableList, places[place]) > 0) return;
    collectableList.push_back(places[place]);
    places[place]->Owner().SetActive(true);
    places[place]->Setup(Platform::Bind<&FirebugCollectableController::OnFirebugClicked>(this), place);
}

// --- Collecting ---

void FirebugCollectableController::OnFirebugClicked(int firebugIndex) {
    const auto clicked =
        std::ranges::find_if(collectableList, [&](const auto& button) { return button && button->FirebugIndex() == firebugIndex; });
    if (clicked != collectableList.end()) {
        CollectableFirebugButton& button = **clicked;
        collectableList.erase(clicked);
        StartCollecting(button.Owner().Transform.Position(), firebugIndex);
        button.Deactivate();
    }
    audioThrottler->Play(AudioChannelType::SFX, GetLoadedObject<Platform::SoundClip>(AudioDefines::SoundFX::FirebugCollect));
}

void FirebugCollectableController::ShowFirebugCollectAnimationFromCenter() {
    StartCollecting(Platform::Vector3(Platform::Graphics::Get().ScreenSize() * 0.5f, 0), {});
}

// The player is paid in any case: the game manager's routine goes on when this screen is gone.
void FirebugCollectableController::StartCollecting(Platform::Vector3 from, std::optional<int> place) {
    const Payment payment{this, AsGameManager(gameManager).User, FirebugAwardAmount, place};
    gameManager.TriggerRoutine([from, payment] { return CollectFirebug(from, payment); });
}

Platform::Routine FirebugCollectableController::CollectFirebug(Platform::Vector3 from, Payment payment) {
    constexpr int FLYING_FIREBUGS = 10;
    for (int i = 0; i < FLYING_FIREBUGS && payment.Screen; ++i) {
        payment.Screen->LetFly(from);
        co_await Platform::NextFrame();
    }
    const double landed = Platform::Time::Now() + CollectedFirebugEffect::AnimTime();
    const auto arrived = [payment, landed] { return !payment.Screen || Platform::Time::Now() >= landed; };
    co_await Platform::Until(arrived);
    FinishedAnimation(payment);
}

void FirebugCollectableController::LetFly(Platform::Vector3 from) {
    Object& firebug = InstantiateObject(*elements->tempFirebugRewardImage, &elements->Owner());
    firebug.Transform.SetPosition(from);
    firebug.SetActive(true);
    if (auto* effect = firebug.Get<CollectedFirebugEffect>())
        effect->Setup(elements->collectionPosition->Owner().Transform.LocalPosition());
}

void FirebugCollectableController::FinishedAnimation(const Payment& payment) {
    payment.User->Wallet.AddCurrency(payment.Amount);
    if (payment.Place) dynamic_cast<VornProfile&>(*payment.User->Profile).CollectableFirebugs.CollectFirebug(*payment.Place);
    Platform::Guard("saving a firebug", [&] { payment.User->Save(); });
    if (payment.Screen) payment.Screen->OnCollectFirebug.Raise();
}

}  // namespace Game
