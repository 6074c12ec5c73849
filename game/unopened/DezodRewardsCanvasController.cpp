/*
 * Fills a row with reward elements and explains a tapped one in a popup. Initialisation loads the
 * icons and their colour materials along with the element prefab; ActivateUI then empties the row
 * and hides the popups, so rewards have to be added after it. A click on an element leads to
 * ActivateRewardPopup with its type, name and description.
 */
#include "game/unopened/DezodRewardsCanvasController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/localisation/Localisation.h"
#include "engine/ui/layout/LayoutGroupExtensions.h"
#include "game/dezod/DezodState.h"
#include "game/manager/GameConfig.h"
#include "game/ui/UIDefines.h"

namespace Game::UICanvasNames {
const Engine::AssetID DezodRewardsCanvas = "Prefabs/UI/Canvas/DezodRewardsCanvas";
}

using namespace Engine;
using Platform::Bind;

namespace Game::Dezod {

static const AssetID REWARD_ELEMENT = "Prefabs/UI/Quest/RewardElement";
static constexpr const char* XP = "XP";

DezodRewardsCanvasController::DezodRewardsCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::DezodRewardsCanvas, {REWARD_ELEMENT}) {}

std::shared_ptr<TaskChain> DezodRewardsCanvasController::GetInitialisationTasks(Data initData) {
    // Both lists have to be in furtherAssets before the base class builds its tasks; the
    // GetLoadedObject calls below rely on these assets being loaded.
    for (const auto& [type, colour] : UIDefines::PRODUCT_ICONS_COLOURS) furtherAssets.push_back(colour);
    for (const auto& [type, icon] : UIDefines::PRODUCT_ICONS) furtherAssets.push_back(icon);
    return Screen::GetInitialisationTasks(std::move(initData));
}

void DezodRewardsCanvasController::ActivateUI() {
    // Loops over a copy of the child list, because destroying elements can change the original.
    for (Platform::Object* element : std::vector(elements->RewardsScrollableContent->Owner().Children())) element->Destroy();
    // A popup left open at the last closing must not show again.
    elements->PopupContainer->SetActive(false);
    elements->PurchaseFailedContainer->Owner().SetActive(false);
    AddButtonListener(elements->AcceptQuestButton, [this] {
        elements->CloseButton->interactable = false;
        elements->AcceptQuestButton->interactable = false;
        AnalyticsHelper::AnalyticEvent(AnalyticEvents::MISSION_CLAIM_REWARDS_BUTTON_CLICKED,
                                       {{AnalyticEvents::LEVEL_ID, DezodState::LevelName}});
    });
    AddButtonListener(elements->CloseButton, [this] { Deactivate(); });
    AddButtonListener(elements->ClosePopupButton, [this] { elements->PopupContainer->SetActive(false); });
    AddButtonListener(elements->PurchaseFailedButton, [this] { elements->PurchaseFailedContainer->Owner().SetActive(false); });
}

// --- Rewards ---

RewardElement& DezodRewardsCanvasController::AddElement() {
    Platform::Object& element = InstantiateObject(REWARD_ELEMENT);
    LayoutGroupExtensions::AddChildElement(*elements->RewardsScrollableContent, element, 1, false);
    // Set after the element joins the row, so that its scale is 1 under that parent.
    element.Transform.SetLocalScale({1, 1, 1});
    return *element.Get<RewardElement>();
}

void DezodRewardsCanvasController::SetColour(const RewardElement& element) {
    // Needs an entry for XP among the colours, and a child named Circle with an Image in the
    // element.
    element.Owner().Find("Circle")->Get<Platform::Image>()->material =
        GetLoadedObject<Platform::Material>(UIDefines::PRODUCT_ICONS_COLOURS.at(XP));
}

void DezodRewardsCanvasController::AddXPReward() {
    RewardElement& element = AddElement();
    element.Owner().Find("Icon")->Get<Platform::Image>()->Sprite = GetLoadedObject<Platform::Sprite>(UIDefines::PRODUCT_ICONS.at(XP));
    SetColour(element);
    element.SetText(std::to_string(GameConfig::RewardValues.Quest.Experience));
    element.Owner().Get<Platform::Button>()->Clicked += Bind(this, [this] {
        // Looked up at the tap rather than when the row is built, so the popup gets the
        // translations of that moment.
        const Localisation& texts = Localisation::Get();
        ActivateRewardPopup(XP, texts.GetTranslation(XP_POPUP_TITLE), texts.GetTranslation(XP_POPUP_DESCRIPTION));
    });
}

void DezodRewardsCanvasController::SetupRewardElement(RewardElement& element, const Product& reward) {
    SetColour(element);
    // The strings are copied into the handler, so the product may be gone by the time of the tap.
    element.Owner().Get<Platform::Button>()->Clicked += Bind(
        this,
        [this, type = reward.Type, name = reward.Name, description = reward.Description] { ActivateRewardPopup(type, name, description); });
}

void DezodRewardsCanvasController::ActivateRewardPopup(const std::string& rewardType, const std::string& rewardName,
                                                       const std::string& rewardDescription) {
    // Searched with find instead of at(), since a missing icon is expected here and only hides the
    // picture.
    const auto icon = UIDefines::PRODUCT_ICONS.find(rewardType);  // colours and tools have none
    elements->PopupIcon->Owner().SetActive(icon != UIDefines::PRODUCT_ICONS.end());
    if (icon != UIDefines::PRODUCT_ICONS.end()) elements->PopupIcon->Sprite = GetLoadedObject<Platform::Sprite>(icon->second);
    elements->PopupTitle->text = rewardName;
    elements->PopupDescription->text = rewardDescription;
    Platform::RectTransform& description = *elements->PopupDescription->Owner().Rect();
    // PreferredHeight depends on the text, so the new description has to be set first; the width
    // stays as it is.
    description.SetSize({description.Size().x, elements->PopupDescription->PreferredHeight()});
    // Shown last, once its contents are complete.
    elements->PopupContainer->SetActive(true);
}

}  // namespace Game::Dezod
