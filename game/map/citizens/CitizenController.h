#pragma once

#include <functional>

#include "engine/framework/world/AbstractWorldController.h"
#include "game/map/citizens/Citizen.h"

namespace Engine {
class Contact;
class GenerousCitizen;
class InteractiveObject;
}  // namespace Engine

namespace Game {

class DistrictInfo;
class FirebugSwirlSpawner;

// Keeps a district peopled: with townspeople, and with the players whom the player follows, dressed as they are. Now and then somebody
// says a line that fits the light of the Spire. A tap is answered with a greeting.
class CitizenController : public Engine::AbstractWorldController {
public:
    static constexpr Engine::NamedEvent<Engine::InteractiveObject*> CITIZEN_CLICKED{"CitizenClicked"};
    static constexpr Engine::NamedEvent<std::shared_ptr<Engine::Contact>> CONTACT_CLICKED{"ContactClicked"};  // a friend
    static constexpr const char* CITIZEN_CONTAINER_NAME = "Citizens";
    static const Engine::AssetID SPEECH_BUBBLE_ASSET_ID, NAME_TAG_ASSET_ID;

    using AbstractWorldController::AbstractWorldController;

    const std::vector<Platform::Ref<Citizen>>& Citizens() const { return citizens; }
    static void RemoveAnyBillboardedObject(const Citizen& citizen);  // its name, and what it says

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;  // the district's id
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameUpdate(float dt) override;

private:
    using Contacts = std::vector<std::shared_ptr<Engine::Contact>>;

    void AskWhatFriendsWear() const;
    void SetCitizenContainer();

    // --- Coming and going ---
    bool HasRoom() const;
    std::vector<NavigationNode*> Nodes(const std::function<bool(const NavigationNode&)>& wanted);
    void SpawnCitizens();
    NavigationNode* GetEmptySpawnPoint();
    int CountOf(Citizen::CitizenType type) const;
    Contacts EligibleFriends() const;
    std::shared_ptr<Engine::Contact> DrawFriend() const;  // none: one of the townspeople
    void SpawnCitizen(NavigationNode& spawnPoint);
    void Welcome(Citizen& citizen, const std::shared_ptr<Engine::Contact>& contact);
    void SetupFriend(Citizen& citizen, const Engine::Contact& contact);
    void HandleCitizenLeftDistrict(Citizen& citizen);

    // --- Talking ---
    Platform::Object& Billboard(const Engine::AssetID& asset, Citizen& citizen, float distanceFromCamera);
    void UpdateSpeech(float dt);
    void NewSpeechBubble();
    bool IsSeen(const Platform::Object& place);
    bool HidesAGift(const Platform::Object& place);
    void Speak(Citizen& citizen);
    void PlaceSpeechBubble(float dt);
    bool FirebugsAreToBeCaught() const;
    void RemoveSpeechBubble();
    void HandleCitizenClicked(Engine::InteractiveObject* clicked);

    Platform::Ref<DistrictInfo> districtInfo;
    Platform::Ref<Platform::Object> citizenContainer;
    std::vector<Platform::Ref<Citizen>> citizens;  // in order of arrival
    int totalCitizensSpawned = 0, failedSpawns = 0;
    float speechTimer = 0;                         // seconds to the next change
    Platform::Ref<Platform::Object> speechBubble;  // none: nobody talks
    Platform::Ref<FirebugSwirlSpawner> firebugs;   // that gather after a story
    std::vector<Platform::Ref<Engine::GenerousCitizen>> givers;
};

}  // namespace Game
