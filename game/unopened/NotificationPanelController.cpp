/*
 * Runs a drawer that gathers the profile's unacknowledged notifications into one row per type.
 * Activation merges them into the rows map, builds row objects from a prefab for as many as fit,
 * and subscribes to the profile's added and removed events, after which a change rebuilds only the
 * row of its type. Clicking a row reports it to analytics and leads to the matching place, or
 * opens the rewards popup for donations. The tab and the area outside both run the same toggle,
 * which slides the drawer and marks the notifications as seen in the panel.
 */
#include "game/unopened/NotificationPanelController.h"

#include <boost/describe/enum_to_string.hpp>

#include "engine/framework/utils/EngineUtils.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioManager.h"
#include "game/data/EntryArgs.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/tasks/NotificationTasks.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/rewards/RewardsCanvasController.h"
#include "game/ui/UIDefines.h"
#include "platform/render/Camera.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/LayoutElement.h"

namespace Game::UICanvasNames {
const Engine::AssetID NotificationPanel = "Prefabs/UI/Canvas/NotificationPanelCanvas";
}

namespace Game {

using namespace Engine::AudioDefines::SoundFX;
using Platform::Bind;
using Type = NotificationType;

REGISTER_COMPONENT(NotificationRowElements)
REGISTER_COMPONENT(NotificationPanelElements)

// From the top down.
static constexpr std::array NOTIFICATION_ORDER = {Type::Register, Type::Vuv,        Type::Donation, Type::NewFollower,
                                                  Type::Quiz,     Type::BibleStory, Type::Video,    Type::Prompt};

static std::string NameOf(Type type) {
    return boost::describe::enum_to_string(type, "");
}

Engine::AssetID NotificationUtility::GetNotificationBackgroundColour(Type type) {
    // These types have fixed colours and never reach the table, which is searched by the type's
    // name. A type missing from the table falls back to blue.
    if (type == Type::NewFollower || type == Type::Donation) return UIDefines::Material::Purple;
    if (type == Type::Register) return UIDefines::Material::Red;
    const auto found = UIDefines::PRODUCT_ICONS_COLOURS.find(NameOf(type));
    return found == UIDefines::PRODUCT_ICONS_COLOURS.end() ? UIDefines::Material::Blue : found->second;
}

Engine::AssetID NotificationUtility::GetNotificationBackgroundColour(const std::string& type) {
    // Unknown is the starting value for text that names no type.
    Type known = Type::Unknown;
    Engine::EngineUtils::ParseEnum(type, known);
    return GetNotificationBackgroundColour(known);
}

NotificationPanelController::NotificationPanelController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::NotificationPanel, {NotificationPanelClose, NotificationPanelOpen}) {
    using namespace Utils;
    // The enumerator's name is part of the translation key: Quiz reads
    // "interface.Notification_Quiz", and "interface.Notification_Quiz_Many" for several. Renaming
    // an enumerator therefore changes which text is looked up.
    const auto one = [](Type type) { return NotificationText(NameOf(type)); };
    const auto many = [](Type type) { return NotificationText(NameOf(type) + "_Many"); };
    // Each type in NOTIFICATION_ORDER needs a merger, because MergeNotifications fetches it with
    // at(), which throws when there is none. A new type has to be added in both places.
    for (const Type type : {Type::Vuv, Type::BibleStory, Type::Video, Type::Quiz, Type::Donation, Type::Prompt})
        notificationMergers[type] = std::make_unique<DefaultNotificationMerger>(one(type), many(type));
    notificationMergers[Type::Register] = std::make_unique<SingularNotificationMerger>();
    // The follower's name is looked up when the merge happens, not here, so it comes from the
    // contact list as it is then.
    notificationMergers[Type::NewFollower] = std::make_unique<NamedNotificationMerger>(
        one(Type::NewFollower), many(Type::NewFollower), [this](const Notification& notification) { return FollowerName(notification); });
}

std::shared_ptr<Engine::TaskChain> NotificationPanelController::GetInitialisationTasks(Engine::Data initData) {
    // The colours and icons have to be listed before the base class makes its tasks, since
    // BuildNotification later takes them as loaded objects.
    for (const auto& [type, colour] : UIDefines::PRODUCT_ICONS_COLOURS) furtherAssets.push_back(colour);
    for (const auto& [type, icon] : UIDefines::NOTIFICATION_ICONS) furtherAssets.push_back(icon);
    return Screen::GetInitialisationTasks(std::move(initData));
}

void NotificationPanelController::SetupUI() {
    elements->background->Owner().SetActive(false);
    elements->tapOutsideToCloseButton->Owner().SetActive(false);
    // The prefab is only a template; its copies are switched on in BuildNotification.
    elements->notificationPrefab->Owner().SetActive(false);
    // It begins outside of the screen.
    Platform::Object& drawer = elements->notificationContainer->Owner();
    // The panel is taken to reach the container's right edge. If it begins at 0.25 of a container
    // 800 wide, the drawer travels 600.
    notifcationPanelWidth = (1 - elements->notificationsPanel->AnchorMin().x) * elements->notificationContainer->Size().x;
    drawer.Transform.SetLocalPosition(drawer.Transform.LocalPosition() + Platform::Vector3(notifcationPanelWidth, 0, 0));
    notificationsOut = false;
    if (auto* camera = RootTransform->Owner().GetBelow<Platform::Camera>(); camera && !args->UseCamera) camera->SetEnabled(false);
}

// Rows are merged and built before the events are subscribed, so a later change finds the map
// already filled.
void NotificationPanelController::ActivateUI() {
    GetNotifications();
    FillNotificationsContent();
    RefreshSliderNotificationIcon();
    NotificationData& news = AsGameManager(gameManager).Profile().NotificationData;
    // Each handler is removed before it is added, so activating again without a Deactivate between
    // does not make it run twice per change.
    for (auto* change : {&news.OnNotificationAdded, &news.OnNotificationRemoved}) {
        *change -= Bind<&NotificationPanelController::HandleNotificationsListChanged>(this);
        *change += Bind<&NotificationPanelController::HandleNotificationsListChanged>(this);
    }
    AddButtonListener(elements->expandNotificationsButton, [this] { HandleExpandNotificationsClicked(); });
    AddButtonListener(elements->tapOutsideToCloseButton, [this] { HandleExpandNotificationsClicked(); });
}

void NotificationPanelController::Deactivate() {
    Screen::Deactivate();
    // Without a user the profile is not touched, and the handlers are left as they are.
    if (!gameManager.User) return;
    NotificationData& news = AsGameManager(gameManager).Profile().NotificationData;
    news.OnNotificationAdded -= Bind<&NotificationPanelController::HandleNotificationsListChanged>(this);
    news.OnNotificationRemoved -= Bind<&NotificationPanelController::HandleNotificationsListChanged>(this);
}

// --- Rows ---

std::string NotificationPanelController::FollowerName(const Notification& notification) const {
    // ContentID is text and the contact ids are numbers, so they are compared as text. If no
    // follower matches, the empty result makes the merger show its title alone.
    for (const auto& [id, contact] : gameManager.User->ContactList.Followers)
        if (std::to_string(id) == notification.ContentID) return contact->Name;
    return {};
}

void NotificationPanelController::GetNotifications() {
    // Rows past the limit have no element, so there is nothing on screen to destroy for them.
    for (auto& [type, row] : rows)
        if (row.Element) row.Element->Owner().Destroy();
    rows.clear();
    // Only the merged data is stored here. Element stays empty until BuildNotification fills it.
    for (const Type type : NOTIFICATION_ORDER)
        if (const Pointer merged = MergeNotifications(type)) rows[type] = {merged, {}};
}

NotificationPanelController::Pointer NotificationPanelController::MergeNotifications(Type type) const {
    Utils::NotificationList news;
    for (const Pointer& notification : AsGameManager(gameManager).Profile().NotificationData.Notifications)
        if (notification->Type == type && !notification->Acknowledged) news.push_back(notification);
    // Merge needs at least one notification, so an empty list ends here; null tells the callers
    // that this type gets no row.
    return news.empty() ? nullptr : notificationMergers.at(type)->Merge(news);
}

void NotificationPanelController::FillNotificationsContent() {
    int count = 0;
    // The counter moves only for types that have a row, so absent ones take up no room. With all
    // eight present, Video and Prompt stay in the map without an element.
    for (const Type type : NOTIFICATION_ORDER)
        if (rows.contains(type) && count++ < MAX_TOTAL_NOTIFICATIONS) BuildNotification(rows[type].Merged);
}

void NotificationPanelController::BuildNotification(const Pointer& notification) {
    Platform::VerticalGroup& group = *elements->layoutGroup;
    Platform::Object& object = InstantiateObject(elements->notificationPrefab->Owner(), &group.Owner());
    object.SetActive(true);
    const float room = group.Owner().Parent()->Rect()->Size().y - group.padding.top - group.padding.bottom;
    // Six rows and the five gaps between them fill the room exactly: 640 high with a spacing of 8
    // gives rows of 100. Fewer rows keep that height.
    object.Get<Platform::LayoutElement>()->preferredHeight =
        (room - (MAX_TOTAL_NOTIFICATIONS - 1) * group.spacing) / MAX_TOTAL_NOTIFICATIONS;
    // The index is the type's place in NOTIFICATION_ORDER, from 0 for Register to 7 for Prompt. It
    // is set explicitly because RefreshNotification makes a row anew while others already stand.
    object.SetSiblingIndex(static_cast<int>(std::ranges::find(NOTIFICATION_ORDER, notification->Type) - NOTIFICATION_ORDER.begin()));

    NotificationRowElements& row = *object.Get<NotificationRowElements>();
    row.ImageBkg->material = GetLoadedObject<Platform::Material>(NotificationUtility::GetNotificationBackgroundColour(notification->Type));
    // A type without an entry among the icons throws here, so a new type needs one under its exact
    // name.
    row.Image->Sprite = GetLoadedObject<Platform::Sprite>(UIDefines::NOTIFICATION_ICONS.at(NameOf(notification->Type)));
    row.NotificationNameText->text = notification->NotificationName;
    row.NotificationDescriptionText->text = notification->NotificationDescription;
    // The lambda holds its own shared pointer, so the merged notification outlives its entry in
    // the map for as long as the listener exists.
    row.button->Clicked += Bind(this, [this, notification] { HandleNotificationClicked(*notification); });
    rows[notification->Type].Element = &row;
}

void NotificationPanelController::RefreshSliderNotificationIcon() {
    const auto& news = AsGameManager(gameManager).Profile().NotificationData.Notifications;
    // The dot follows AcknowledgedInPanel, while rows follow Acknowledged. Opening the drawer
    // therefore clears the dot and leaves the rows.
    const bool unseen = std::ranges::any_of(news, [](const Pointer& notification) { return !notification->AcknowledgedInPanel; });
    elements->notificationIcon->Owner().SetActive(unseen);
}

void NotificationPanelController::HandleNotificationsListChanged(const Pointer& notification) {
    RefreshSliderNotificationIcon();
    // Types outside the order have no merger and no row, so they affect the dot at most.
    if (std::ranges::count(NOTIFICATION_ORDER, notification->Type)) RefreshNotification(notification->Type);
}

void NotificationPanelController::RefreshNotification(Type type) {
    // The entry is taken out of the map along with its element, so if nothing of the type is left,
    // no stale row remains.
    if (const auto old = rows.extract(type); old && old.mapped().Element) old.mapped().Element->Owner().Destroy();
    // The merged data must be in the map before the build, which then adds the element to the same
    // entry.
    if (const Pointer merged = MergeNotifications(type)) BuildNotification(rows[type].Merged = merged);
}

// --- What a row does ---

void NotificationPanelController::HandleNotificationClicked(const Notification& notification) {
    using namespace Engine;
    using namespace ContentDefines::ContentType;
    GameManager& game = AsGameManager(gameManager);
    // For a merged row this is the id of the first notification of its type, so several quizzes
    // lead to the first one.
    const std::string id = notification.ContentID;
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::NOTIFICATION,
                                   {{AnalyticEvents::NOTIFICATION_TYPE, NameOf(notification.Type)}, {AnalyticEvents::NOTIFICATION_ID, id}});
    switch (notification.Type) {
        case Type::BibleStory: ContentDefines::HandleMoveToContentType(game, BIBLE_STORY, id); break;
        case Type::Vuv:
        case Type::Quiz:
            WaysOut::To(game, "SpireDistrictMapState",
                        std::make_shared<SpireDistrictMapStateChangeArgs>(std::make_shared<const Notification>(notification)));
            break;
        case Type::Video: ContentDefines::HandleMoveToContentType(game, VIDEO); break;
        case Type::NewFollower:
            WaysOut::To(game, "VaZuridIVEState", std::make_shared<VaZuridIVEArgs>(StoryHUBDestination::Followers));
            break;
        case Type::Register: WaysOut::To(game, "RegisterState"); break;
        case Type::Donation: DisplayRewardsForDonations(); break;
        case Type::Prompt:
            // A prompt leads to the story it belongs to, not to itself. An id that the definitions
            // don't know leads nowhere.
            if (const auto* prompt = game.GameDefinitions->Prompts.Find(id))
                ContentDefines::HandleMoveToContentType(game, BIBLE_STORY, (*prompt)->ParentContentID.value_or(""));
            break;
        default: break;
    }
}

// The firebugs are paid when the player has claimed them, each gift once.
void NotificationPanelController::DisplayRewardsForDonations() {
    // One notification can stand for several donations. Two that hold 5 and 10 show a total of 15,
    // and the ids of both are collected for the claim.
    int total = 0;
    std::vector<int> all;
    for (const Pointer& notification : AsGameManager(gameManager).Profile().NotificationData.GetNotificationsOfType(Type::Donation)) {
        const auto [amount, ids] = CreateNewDonationNotificationsTask::ConvertNotificationToDonations(*notification);
        total += amount;
        all.insert(all.end(), ids.begin(), ids.end());
    }
    // The ids are captured by value because the popup may call this after the function has
    // returned. What is paid is the sum that Claim returns, not the total shown, and the save
    // comes last so that it includes both the wallet and the removal.
    const auto claim = [&game = AsGameManager(gameManager), all] {
        if (const int firebugs = game.Profile().WalletTransactions.Claim(all)) game.User->Wallet.AddCurrency(firebugs);
        game.Profile().NotificationData.RemoveNotificationsOfType(Type::Donation);
        game.Save();
    };
    // With no donation ids there is nothing to claim, so no popup is made.
    if (!all.empty()) std::make_shared<CreateRewardsPopupTask>(*Parent, Utils::NotificationText("Gift"), total, claim)->Execute();
    // A row is clicked while the drawer is out, so the toggle slides it back in.
    HandleExpandNotificationsClicked();
}

void NotificationPanelController::HandleExpandNotificationsClicked() {
    if (!elements->expandNotificationsButton->interactable) return;  // it slides, and would end beside its place
    // The flag turns first; the sound, direction and fade below all read the new state.
    notificationsOut = !notificationsOut;
    elements->tapOutsideToCloseButton->Owner().SetActive(notificationsOut);
    Platform::Transform& arrow = elements->expandNotificationsIcon->Owner().Transform;
    // The arrow is mirrored from its present scale, so two toggles bring it back to how it began.
    arrow.SetLocalScale(arrow.LocalScale() * Platform::Vector3(-1, 1, 1));
    const auto sound = GetLoadedObject<Platform::SoundClip>(notificationsOut ? NotificationPanelOpen : NotificationPanelClose);
    gameManager.AudioManager->PlayOneOffAudio(Engine::AudioChannelType::SFX, sound);
    RootTransform->Owner().Get<Platform::Canvas>()->sortingOrder = NOTIFICATION_PANEL_CANVAS_SORT_ORDER;

    Platform::Object &drawer = elements->notificationContainer->Owner(), &backdrop = elements->background->Owner();
    // The slide is relative: out is one width to the left, in is the same width back to the right.
    const Platform::Vector3 way = {notificationsOut ? -notifcationPanelWidth : notifcationPanelWidth, 0, 0};
    const float seen = notificationsOut ? 1 : 0;
    elements->expandNotificationsButton->interactable = false;
    // The backdrop must be active before it can be seen fading. Opening fades from 0 to 1 and
    // leaves it on; closing fades from 1 to 0 and then switches it off.
    CreateAndRegisterAnimationSequence()
        .Activate(&backdrop, true)
        .Fade(&backdrop, BACKGROUND_FADE_DURATION, 1 - seen, seen)
        .Activate(&backdrop, notificationsOut)
        .Play();
    CreateAndRegisterAnimationSequence().MoveRelative(&drawer, NOTIFICATION_PANEL_EXPAND_TIME, way).Play(Bind(this, [this] {
        elements->expandNotificationsButton->interactable = true;
    }));

    // This runs on closing as well as on opening, so notifications that arrived while the drawer
    // was out also count as seen.
    for (const Pointer& notification : AsGameManager(gameManager).Profile().NotificationData.Notifications)
        notification->AcknowledgeInPanel();
    RefreshSliderNotificationIcon();
}

}  // namespace Game
