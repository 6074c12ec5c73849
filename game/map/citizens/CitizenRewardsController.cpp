/*
 * Hands out presents from the people in a district's scene on a per-entry cooldown. The district
 * holds one time per present, and activation first makes the number of times fit the district's
 * definition, then gives each entry whose cooldown is over to a random person whose button is
 * still hidden. A click on that button restarts the entry and sends the button's position up to
 * the parent controllers. Entries are not tied to people: the index lives only in the click
 * handler, so the same entry may turn up with somebody else next time.
 */
#include "game/map/citizens/CitizenRewardsController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/ui/widgets/Dressing.h"
#include "game/characters/CharacterVisuals.h"
#include "game/data/profile/ActivityData.h"
#include "game/data/profile/StoredTime.h"
#include "game/manager/GameConfig.h"
#include "platform/animation/Animator.h"
#include "platform/core/Random.h"

namespace Game {

using Engine::GenerousCitizen;
using Platform::DateTime;

CitizenRewardsController::CitizenRewardsController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractWorldController(gameManager, parent),
      COOLDOWN_TIME(GameConfig::TimingValues.MinutesForGenerousCitizenCooldown * DateTime::MINUTE) {}

// The district has to be read before initData is moved on to the base class.
std::shared_ptr<Engine::TaskChain> CitizenRewardsController::GetInitialisationTasks(Engine::Data initData) {
    district = initData.As<CitizenRewardsArgs>().DistrictInfo;
    return AbstractWorldController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<Engine::TaskChain> CitizenRewardsController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractWorldController::GetActivationTasks(std::move(activationData));
    const Platform::Object* place = Engine::NodeUtils::SearchChildren(&World()->Owner(), "GenerousCitizens");
    // A scene without that object gets the plain chain, and the district's stored times stay
    // untouched.
    if (!place) return chain;
    generousCitizens.clear();
    for (GenerousCitizen* citizen : place->GetAllBelow<GenerousCitizen>()) generousCitizens.push_back(citizen);
    // The order matters. Hidden buttons mark who is free, so all go off before any is handed out,
    // and the entries must have their right number before they are walked through.
    chain->AddFunctionCallTask([this] {
        DisableAllButtons();
        GenerateTimesIfMissingEntries();
        SetupGenerousCitizens();
    });
    return chain;
}

void CitizenRewardsController::Deactivate() {
    AbstractWorldController::Deactivate();
    DisableAllButtons();
}

void CitizenRewardsController::DisableAllButtons() {
    for (const auto& citizen : generousCitizens)
        if (citizen) citizen->ButtonHolder->SetActive(false);
}

void CitizenRewardsController::GenerateTimesIfMissingEntries() {
    // With 3 in the definition and 5 stored, missing is -2 and the last two entries go. With 5 and
    // 3, two are added. A negative amount in the definition counts as 0, and equal numbers end in
    // RemoveEntries(0), which erases nothing.
    const int missing = std::max(district->Definition->GenerousCitizensAmount, 0) - static_cast<int>(district->GenerousCitizens.size());
    missing > 0 ? AddEntries(missing) : RemoveEntries(-missing);
}

// A new one has something to give at once.
void CitizenRewardsController::AddEntries(int amount) {
    district->GenerousCitizens.insert(district->GenerousCitizens.end(), amount, DateTime::Now() - COOLDOWN_TIME);
}

void CitizenRewardsController::RemoveEntries(int amount) {
    // Cutting from the end keeps the indices of the remaining entries. The amount must not exceed
    // the number of entries.
    district->GenerousCitizens.erase(district->GenerousCitizens.end() - amount, district->GenerousCitizens.end());
}

void CitizenRewardsController::ResetEntry(int index) {
    district->GenerousCitizens[index] = DateTime::Now();
}

void CitizenRewardsController::SetupGenerousCitizens() {
    for (const auto& citizen : generousCitizens)
        if (auto* visuals = citizen->Owner().GetBelow<Home::CharacterVisuals>()) visuals->RandomizeBodyParts();
    const DateTime now = DateTime::Now();
    // An entry that is still cooling down is passed over, and nothing looks at it again until the
    // next activation.
    for (int i = 0; i < static_cast<int>(district->GenerousCitizens.size()); ++i)
        if (now >= StoredTime(district->GenerousCitizens[i]) + COOLDOWN_TIME) ShowCollectionButton(i);
}

void CitizenRewardsController::ShowCollectionButton(int generousCitizenIndex) {
    const std::vector<GenerousCitizen*> available = GetAvailableCitizens();
    // With more due entries than people, the surplus is dropped for this visit. Its time is not
    // changed, so it is still due at the next one.
    if (available.empty()) return;
    ActivateCitizen(*available[Platform::Random::Get().Index(static_cast<int>(available.size()))], generousCitizenIndex);
}

std::vector<GenerousCitizen*> CitizenRewardsController::GetAvailableCitizens() const {
    std::vector<GenerousCitizen*> available;
    for (const auto& citizen : generousCitizens)
        if (!citizen->ButtonHolder->Active()) available.push_back(citizen.Get());
    return available;
}

void CitizenRewardsController::ActivateCitizen(GenerousCitizen& citizen, int generousCitizenIndex) {
    citizen.ButtonHolder->SetActive(true);
    // A handler left from an earlier activation would otherwise run too and restart the entry of
    // its old index.
    citizen.Button->Clicked.Clear();
    citizen.Button->Clicked += Platform::Bind(this, [this, giver = Platform::Ref<GenerousCitizen>(&citizen), generousCitizenIndex] {
        CitizenClicked(*giver, generousCitizenIndex);
    });
}

void CitizenRewardsController::CitizenClicked(GenerousCitizen& citizen, int generousCitizenIndex) {
    const Platform::Vector3 place = citizen.ButtonHolder->Transform.Position();
    citizen.ButtonHolder->SetActive(false);
    if (auto* animator = citizen.Owner().GetBelow<Platform::Animator>()) animator->SetTrigger("Wave");
    // Only a click restarts the cooldown, not the showing of the button. It happens before the
    // event goes up, so listeners find the new time in the district.
    ResetEntry(generousCitizenIndex);
    BubbleEventUp(GENEROUS_CITIZEN_CLICKED, place);
}

}  // namespace Game
