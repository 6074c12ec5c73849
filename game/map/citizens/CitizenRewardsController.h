#pragma once

#include "engine/framework/world/AbstractWorldController.h"
#include "platform/core/Maths.h"

namespace Engine {
class GenerousCitizen;
}

namespace Game {

class DistrictInfo;

struct CitizenRewardsArgs : Engine::Args {
    explicit CitizenRewardsArgs(Game::DistrictInfo& districtInfo) : DistrictInfo(&districtInfo) {}
    Platform::Ref<Game::DistrictInfo> DistrictInfo;
};

// Some who stand in a district have something to give, each once in a while: below the scene's "GenerousCitizens". Who it is this time is
// up to chance. Looked at when the district is entered; what becomes due later shows at the next visit.
class CitizenRewardsController : public Engine::AbstractWorldController {
public:
    static constexpr Engine::NamedEvent<Platform::Vector3> GENEROUS_CITIZEN_CLICKED{"GenerousCitizenClicked"};  // where its button was

    CitizenRewardsController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;  // CitizenRewardsArgs
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

private:
    void DisableAllButtons();
    void GenerateTimesIfMissingEntries();
    void AddEntries(int amount);
    void RemoveEntries(int amount);
    void ResetEntry(int index);
    void SetupGenerousCitizens();
    void ShowCollectionButton(int generousCitizenIndex);
    std::vector<Engine::GenerousCitizen*> GetAvailableCitizens() const;
    void ActivateCitizen(Engine::GenerousCitizen& citizen, int generousCitizenIndex);
    void CitizenClicked(Engine::GenerousCitizen& citizen, int generousCitizenIndex);

    const std::int64_t COOLDOWN_TIME;  // seconds
    Platform::Ref<DistrictInfo> district;
    std::vector<Platform::Ref<Engine::GenerousCitizen>> generousCitizens;
};

}  // namespace Game
