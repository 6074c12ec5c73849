#include "game/map/citizens/CitizenController.h"

#include <algorithm>

#include "engine/framework/utils/Randomizer.h"
#include "engine/framework/world/InteractiveObject.h"
#include "engine/framework/world/OrthographicBillboarder.h"
#include "engine/services/web/ContactTasks.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "engine/ui/widgets/Dressing.h"
#include "engine/ui/widgets/FreePlace.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/characters/CharacterDefines.h"
#include "game/characters/CharacterPackages.h"
#include "game/characters/CharacterVisuals.h"
#include "game/characters/ClothingTasks.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/map/citizens/NavigationNode.h"
#include "game/map/citizens/SpawnCitizenTask.h"
#include "game/map/spire/FirebugSwirlSpawner.h"
#include "platform/core/Log.h"
#include "platform/core/Random.h"
#include "platform/physics/CapsuleCollider.h"
#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"

namespace Game {

using Engine::Contact;
using Platform::Bind;
using Platform::Random;

const Engine::AssetID CitizenController::SPEECH_BUBBLE_ASSET_ID = "Prefabs/Districts/Citizens/SpeechBubble";
const Engine::AssetID CitizenController::NAME_TAG_ASSET_ID = "Prefabs/Districts/Citizens/NameTag";

namespace {

constexpr float SPEECH_BUBBLE_DURATION = 10, MIN_SPEECH_BUBBLE_INTERVAL = 5, MAX_SPEECH_BUBBLE_INTERVAL = 15;  // seconds
constexpr float BILLBOARD_ABOVE_HEAD = 0.3f, BILLBOARD_CAM_SIZE_RATIO = 0.1f;
constexpr float SPEECH_BUBBLE_DISTANCE_FROM_CAMERA = 2, NAMETAG_DISTANCE_FROM_CAMERA = 4;  // a bubble lies over the names
constexpr const char* LOW_POLY_SUFFIX = "_Low_Poly";

template <class T>
const T& AnyOf(const std::vector<T>& list) {
    return list[Random::Get().Index(static_cast<int>(list.size()))];
}

float PauseBetweenBubbles() {
    return Random::Get().Range(MIN_SPEECH_BUBBLE_INTERVAL, MAX_SPEECH_BUBBLE_INTERVAL);
}

}  // namespace

// --- Getting ready ---

std::shared_ptr<Engine::TaskChain> CitizenController::GetInitialisationTasks(Engine::Data initData) {
    GameManager& manager = AsGameManager(gameManager);
    districtInfo = manager.Profile().DistrictData.Districts.Find(initData.As<std::string>())->get();
    speechTimer = PauseBetweenBubbles();
    auto chain = AbstractWorldController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({SPEECH_BUBBLE_ASSET_ID, NAME_TAG_ASSET_ID}));
    chain->Add(manager.CharacterPackages->LoadCharacters(CharacterDefines::CITIZENS));
    chain->Add(manager.CharacterPackages->LoadCharacters({"Avatar_Male_Low_Poly", "Avatar_Female_Low_Poly"}));
    chain->AddFunctionCallTask([this] { AskWhatFriendsWear(); });
    return chain;
}

// Nobody waits for the answers: who is known by then may come along.
void CitizenController::AskWhatFriendsWear() const {
    if (!Engine::WebConnectivityUtility::Instance().IsOnline) return;
    const auto ask = [user = gameManager.User] {
        for (const auto& [id, contact] : user->ContactList.Following) std::make_shared<Home::GetUserClothesTask>(id)->Execute();
    };
    std::make_shared<Engine::GetFollowingContactsTask>()->Execute(ask, ask);  // without an answer those who are known already
}

std::shared_ptr<Engine::TaskChain> CitizenController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractWorldController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] {
        World()->AddEventListener(CITIZEN_CLICKED, Bind<&CitizenController::HandleCitizenClicked>(this));
        firebugs = World()->Owner().GetBelow<FirebugSwirlSpawner>();
        for (auto* giver : World()->Owner().GetAllBelow<Engine::GenerousCitizen>()) givers.emplace_back(giver);
        SetCitizenContainer();
        SpawnCitizens();
    });
    return chain;
}

void CitizenController::SetCitizenContainer() {
    Platform::Object& root = World()->Owner();
    citizenContainer = root.Child(CITIZEN_CONTAINER_NAME);
    if (!citizenContainer) citizenContainer = &Platform::Object::Make(CITIZEN_CONTAINER_NAME, &root);
}

void CitizenController::GameUpdate(float dt) {
    AbstractWorldController::GameUpdate(dt);
    while (HasRoom()) {
        NavigationNode* entrance = GetEmptySpawnPoint();
        if (!entrance) break;
        SpawnCitizen(*entrance);
    }
    UpdateSpeech(dt);
}

// --- Coming and going ---

// One whose model is missing keeps its place, or it would be tried again for ever.
bool CitizenController::HasRoom() const {
    return static_cast<int>(citizens.size()) + failedSpawns < districtInfo->Definition->MaxActiveCitizens;
}

std::vector<NavigationNode*> CitizenController::Nodes(const std::function<bool(const NavigationNode&)>& wanted) {
    auto nodes = World()->Owner().GetAllBelow<NavigationNode>(Platform::Object::Include::Shown);
    std::erase_if(nodes, [&](const NavigationNode* node) { return !wanted(*node); });
    return nodes;
}

void CitizenController::SpawnCitizens() {
    const auto outdoors = Nodes([](const NavigationNode& node) { return node.nodeType != NodeType::Building; });
    while (HasRoom() && !outdoors.empty()) SpawnCitizen(*AnyOf(outdoors));
}

NavigationNode* CitizenController::GetEmptySpawnPoint() {
    const auto free = Nodes([this](const NavigationNode& node) {
        return node.nodeType == NodeType::SpawnPoint &&
               std::ranges::none_of(citizens, [&](const auto& citizen) { return citizen->CurrentNode == &node; });
    });
    return free.empty() ? nullptr : AnyOf(free);
}

int CitizenController::CountOf(Citizen::CitizenType type) const {
    return static_cast<int>(std::ranges::count_if(citizens, [&](const auto& citizen) { return citizen->Type == type; }));
}

// Those whose clothes are known, and who aren't here yet.
CitizenController::Contacts CitizenController::EligibleFriends() const {
    Contacts eligible;
    for (const auto& [id, contact] : gameManager.User->ContactList.Following)
        if (contact->HasClothingData() && std::ranges::none_of(citizens, [&](const auto& citizen) { return citizen->ID == contact->Name; }))
            eligible.push_back(contact);
    return eligible;
}

std::shared_ptr<Contact> CitizenController::DrawFriend() const {
    using enum Citizen::CitizenType;
    const DistrictDefinition& district = *districtInfo->Definition;
    const Contacts eligible = EligibleFriends();
    Engine::Randomizer<Citizen::CitizenType> types;
    types.Add(Regular, district.MaxActiveCitizens - CountOf(Regular));
    types.Add(Avatar, eligible.empty() ? 0 : district.Friends - CountOf(Avatar));
    return types.Randomize() == Avatar ? AnyOf(eligible) : nullptr;
}

void CitizenController::SpawnCitizen(NavigationNode& spawnPoint) {
    const std::shared_ptr<Contact> contact = DrawFriend();
    const std::string model = contact ? contact->ClothingData->BaseAvatar + LOW_POLY_SUFFIX : AnyOf(CharacterDefines::CITIZENS);
    const std::string name = std::to_string(++totalCitizensSpawned) + " ";
    const auto fail = [this, model] {
        ++failedSpawns;
        Platform::Log::Warning("There is no citizen like " + model);
    };
    std::make_shared<SpawnCitizenTask>(model, spawnPoint, *citizenContainer, name)
        ->Execute([&](Platform::Ref<Citizen> citizen) { Welcome(*citizen, contact); }, fail, fail);
}

void CitizenController::Welcome(Citizen& citizen, const std::shared_ptr<Contact>& contact) {
    citizen.CitizenLeftDistrict += Bind<&CitizenController::HandleCitizenLeftDistrict>(this);
    auto& tap = citizen.Owner().Add<Engine::InteractiveObject>();
    tap.eventName = CITIZEN_CLICKED.Name;
    citizen.AddChild(tap);
    citizens.push_back(&citizen);
    World()->AddChild(citizen);
    if (contact)
        SetupFriend(citizen, *contact);
    else
        citizen.Owner().Name += "Regular Citizen";
    citizen.ChooseNextNode(*citizen.CurrentNode);
}

void CitizenController::SetupFriend(Citizen& citizen, const Contact& contact) {
    citizen.Type = Citizen::CitizenType::Avatar;
    citizen.Owner().Name += "Friend: " + contact.Name;
    citizen.ID = contact.Name;
    citizen.Owner().GetBelow<Home::CharacterVisuals>()->SetFromClothingData(*contact.ClothingData);
    Billboard(NAME_TAG_ASSET_ID, citizen, NAMETAG_DISTANCE_FROM_CAMERA).GetBelow<Platform::Text>()->text = contact.Name;
}

void CitizenController::RemoveAnyBillboardedObject(const Citizen& citizen) {
    for (auto* billboard : citizen.Owner().GetAllBelow<Engine::OrthographicBillboarder>()) billboard->Owner().Destroy();
}

void CitizenController::HandleCitizenLeftDistrict(Citizen& citizen) {
    RemoveAnyBillboardedObject(citizen);
    std::erase(citizens, &citizen);
    World()->RemoveChild(citizen, [](Engine::GameEntity& left) { left.Owner().Destroy(); });
}

// --- Talking ---

Platform::Object& CitizenController::Billboard(const Engine::AssetID& asset, Citizen& citizen, float distanceFromCamera) {
    Platform::Object& billboard = GetLoadedObject<Platform::Template>(asset)->Instantiate();
    const auto* body = citizen.Owner().GetBelow<Platform::CapsuleCollider>();
    const float height = ((body ? body->Height : 0) + BILLBOARD_ABOVE_HEAD) * citizen.Owner().Transform.Scale().y;
    Engine::CreateBillboardedObject(citizen.Owner(), &billboard,
                                    {{0, height, 0}, World()->MainCamera.Get(), BILLBOARD_CAM_SIZE_RATIO, distanceFromCamera});
    return billboard;
}

void CitizenController::UpdateSpeech(float dt) {
    if (speechBubble) FirebugsAreToBeCaught() ? RemoveSpeechBubble() : PlaceSpeechBubble(dt);
    if (speechTimer > 0)
        speechTimer -= dt;
    else if (speechBubble)
        RemoveSpeechBubble();
    else
        NewSpeechBubble();
}

// Somebody who can be seen for a while, if there is anybody, and who doesn't go away just now.
void CitizenController::NewSpeechBubble() {
    std::vector<Citizen*> speakers;
    for (const auto& citizen : citizens) {
        const auto stays = [](const auto& node) { return node && node->nodeType != NodeType::Building; };
        if (stays(citizen->CurrentNode) && stays(citizen->TargetNode) && citizen->TargetNode->nodeType != NodeType::SpawnPoint)
            speakers.push_back(citizen.Get());
    }
    const auto prefer = [&speakers](auto isBetter) {
        const auto others = std::ranges::stable_partition(speakers, isBetter);
        if (others.begin() != speakers.begin()) speakers.erase(others.begin(), speakers.end());
    };
    prefer([this](const Citizen* citizen) { return IsSeen(citizen->Owner()) && IsSeen(citizen->TargetNode->Owner()); });
    prefer([this](const Citizen* citizen) { return !HidesAGift(citizen->Owner()) && !HidesAGift(citizen->TargetNode->Owner()); });
    if (speakers.empty()) return;
    Citizen& speaker = *AnyOf(speakers);
    Speak(speaker);
    if (speechBubble) speaker.Talk();
}

// With room for a bubble.
bool CitizenController::IsSeen(const Platform::Object& place) {
    const Platform::Vector2 screen = Platform::Graphics::Get().ScreenSize();
    const Platform::Vector3 point = World()->MainCamera->WorldToScreen(place.Transform.Position());
    return point.x > 0.2f * screen.x && point.x < 0.8f * screen.x && point.y > 0 && point.y < 0.6f * screen.y;
}

// Whether a bubble over this place would lie before the button of somebody who gives.
bool CitizenController::HidesAGift(const Platform::Object& place) {
    const Platform::Vector2 screen = Platform::Graphics::Get().ScreenSize();
    const auto seen = [this](const Platform::Object& what) { return World()->MainCamera->WorldToScreen(what.Transform.Position()); };
    const Platform::Vector3 speaker = seen(place);
    return std::ranges::any_of(givers, [&](const auto& citizen) {
        if (!citizen->ButtonHolder || !citizen->ButtonHolder->Shown()) return false;
        const Platform::Vector3 gift = seen(*citizen->ButtonHolder);
        return std::abs(gift.x - speaker.x) < 0.17f * screen.x && gift.y > speaker.y - 0.05f * screen.y &&
               gift.y < speaker.y + 0.35f * screen.y;
    });
}

void CitizenController::Speak(Citizen& citizen) {
    const auto phrases = districtInfo->Definition->GetSpeechPhrases(AsGameManager(gameManager).Profile().SpireLightData.SpireDarkness());
    if (phrases.empty() || FirebugsAreToBeCaught()) return;
    speechBubble = &Billboard(SPEECH_BUBBLE_ASSET_ID, citizen, SPEECH_BUBBLE_DISTANCE_FROM_CAMERA);
    speechBubble->GetBelow<Engine::LocalisedText>()->SetLocalisedTextID(AnyOf(phrases));
    speechTimer = SPEECH_BUBBLE_DURATION;
}

bool CitizenController::FirebugsAreToBeCaught() const {
    return firebugs && firebugs->TotalBugs() > 0;
}

// Over the speaker's head, and off names, gifts and the screen's buttons. Its canvas is as large as it is seen.
void CitizenController::PlaceSpeechBubble(float dt) {
    constexpr float GAP = 44, TAIL = 58, OVERLAP = 14, CORNER = 66, TIP = -8, GLIDE = 6;  // units of its canvas; share of the way a second
    using Platform::Vector2;
    const auto seen = [camera = World()->MainCamera](const Platform::RectTransform& element) {
        const auto corners = element.WorldCorners();
        const Vector2 one = camera->WorldToScreen(corners[0]), other = camera->WorldToScreen(corners[2]);
        return Platform::Rect{glm::min(one, other), glm::max(one, other)};
    };
    Engine::FreePlace screen(Platform::Graphics::Get().ScreenSize());
    screen.KeepOffScreens(*speechBubble);
    for (const auto& citizen : citizens)
        if (const Platform::Object* name = citizen->ID.empty() ? nullptr : citizen->Owner().Child("billboard"))
            screen.KeepOff(seen(*name->Rect()), Engine::FreePlace::BUTTON);
    for (const auto& giver : givers)
        if (giver->ButtonHolder && giver->ButtonHolder->Shown())
            screen.KeepOff(seen(*giver->Button->Owner().Rect()), Engine::FreePlace::BUTTON);

    Platform::RectTransform &paper = *speechBubble->Child("Bubble")->Rect(), &tail = *speechBubble->Child("Tail")->Rect();
    const Platform::Rect now = seen(paper);
    const float unit = now.Size().x / paper.Size().x, half = paper.Size().x / 2;
    if (unit <= 0) return;
    const Vector2 speaker = World()->MainCamera->WorldToScreen(speechBubble->Transform.Position()), middle(now.Size().x / 2, 0);
    const Vector2 goal = screen.Find(now.Size(), speaker - middle + Vector2(0, GAP * unit), now.Min);
    const Vector2 place = (glm::mix(now.Min, goal, std::min(GLIDE * dt, 1.0f)) + middle - speaker) / unit;
    paper.SetAnchoredPosition(place);
    tail.Owner().SetActive(place.y > 0);
    tail.Owner().Transform.SetLocalScale({1, std::max((place.y + OVERLAP) / TAIL, 0.1f), 1});
    tail.SetAnchoredPosition(
        {std::clamp(0.0f, place.x - half + CORNER, std::max(place.x + half - CORNER, place.x - half + CORNER)) + TIP, 0});
}

void CitizenController::RemoveSpeechBubble() {
    if (speechBubble) speechBubble->Destroy();
    speechTimer = PauseBetweenBubbles();
}

void CitizenController::HandleCitizenClicked(Engine::InteractiveObject* clicked) {
    auto* citizen = clicked ? clicked->Owner().Get<Citizen>() : nullptr;
    if (!citizen) return;
    citizen->Greet(-World()->MainCamera->Owner().Transform.Forward());
    RemoveSpeechBubble();
    Speak(*citizen);
    for (const auto& [id, contact] : gameManager.User->ContactList.Following)
        if (contact->Name == citizen->ID) return BubbleEventUp(CONTACT_CLICKED, contact);
}

}  // namespace Game
