#include "game/hub/creation/Prayer.h"

#include "game/hub/VaZuridIVEScreenController.h"
#include "game/hub/creation/PostPictureTask.h"
#include "game/hub/profile/ProfileDescriptionController.h"
#include "game/hub/tasks/PostTasks.h"
#include "game/manager/GameManager.h"
#include "game/manager/ProfileStickers.h"
#include "platform/scene/Scenes.h"

using Platform::Bind;

namespace Game {
namespace {

// The card to copy; found once, since it stays for the whole run.
const Platform::Object& TheCard() {
    static Platform::Ref<Platform::Object> card;
    if (!card) card = Platform::Scenes::Get().Find("PrefabPrayer");
    if (!card) throw std::runtime_error("The start has made no card for posts");
    return *card;
}

}  // namespace

std::shared_ptr<Engine::TaskChain> Prayer::GetActivationTasks(Engine::Data activationData) {
    if (const Post* post = activationData.TryAs<Post>()) prayerDef = *post;
    auto chain = AbstractHUBController::GetActivationTasks(std::move(activationData));
    if (!prefabElements) chain->AddFunctionCallTask([this] { SetupUI(); });
    chain->AddFunctionCallTask([this] { ShowMaker(); });
    return chain;
}

// The listeners stay while the feed is hidden.
void Prayer::SetupUI() {
    Platform::Object& card = InstantiateObject(TheCard());
    SetRootElement(card.Rect());
    prefabElements = card.Get<PrayerPrefabElements>();
    prefabElements->CanvasGroup->alpha = 0;
    prefabElements->PrayerImageButton->Clicked += Bind(this, [this] {
        if (prayerDef->Image.Texture) BubbleEventUp(DISPLAY_PRAYER, prayerDef);
    });
    prefabElements->ReportProfileButton->Clicked += Bind<&Prayer::Report>(this);
    prefabElements->ProfilePicButton->Clicked += Bind(this, [this] {
        BubbleEventUp(VaZuridIVEScreenController::TO_PROFILE,
                      std::make_shared<MyStoryProfileControllerArgs>(std::make_shared<VaZuridIVEUser>(prayerDef->Creator), true,
                                                                     MyStoryProfileDestination::Default));
    });
    AddEventListener(ProfileDescriptionController::USER_REFRESHED, Bind<&Prayer::ShowMaker>(this));
    UpdateFlagInapropriateButton();
    SetImage(prayerDef->Image.Texture);
    UpdateFirebugsCount();
}

// A player may choose another picture while their posts are there.
void Prayer::ShowMaker() {
    const int sticker = VaZuridIVEUser(prayerDef->Creator).ProfileStickerID();
    prefabElements->ProfilePic->Sprite = AsGameManager(gameManager).ProfileStickers->GetStickerOrFirst(sticker);
}

void Prayer::UpdateFirebugsCount() {
    prefabElements->FirebugsCount->SetFormatValues({prayerDef->FirebugDonationCount});
}

void Prayer::GameLateUpdate(float dt) {
    AbstractHUBController::GameLateUpdate(dt);
    if (!prefabElements || fadeTimer >= FADE_IN_DURATION) return;
    fadeTimer += dt;
    prefabElements->CanvasGroup->alpha = std::clamp(fadeTimer / FADE_IN_DURATION, 0.0f, 1.0f);
}

void Prayer::Destroy() {
    if (!IsGone() && prayerDef) LetGoOfImage();
    AbstractHUBController::Destroy();
}

// --- The picture ---

void Prayer::SetImage(const std::shared_ptr<Platform::Texture>& picture) {
    constexpr Platform::Color EMPTY_PAPER = {0.957f, 0.875f, 0.722f, 1};
    prefabElements->PrayerImage->Texture = picture;
    prefabElements->PrayerImage->color = picture ? Platform::Color{1, 1, 1, 1} : EMPTY_PAPER;
}

void Prayer::SetNear(bool near) {
    if (!prefabElements || std::exchange(isNear, near) == near) return;
    for (Platform::Object* part : prefabElements->Owner().Children()) part->SetActive(near);
    if (near)
        BringImage();
    else
        LetGoOfImage();
}

void Prayer::BringImage() {
    if (prayerDef->Image.Texture) return SetImage(prayerDef->Image.Texture);
    pictureTask = std::make_shared<PostPictureTask>(prayerDef, RootTransform->Size().x, *Parent);
    pictureTask->Execute(Bind(this, [this](const std::shared_ptr<Platform::Texture>& picture) {
        prayerDef->Image.Texture = picture;
        SetImage(picture);
    }));
}

void Prayer::LetGoOfImage() {
    if (const auto task = std::exchange(pictureTask, {}); task && task->IsRunning) task->Abort();
    if (!PostPictureTask::CanBring(prayerDef->Image)) return;
    prayerDef->Image.Texture.reset();
    if (prefabElements) SetImage(nullptr);
}

// --- Something is wrong with it ---

void Prayer::Report() {
    prefabElements->ReportProfileButton->interactable = false;
    if (!prayerDef->Flaggable) return;  // it was done where the post is seen large
    const auto update = Bind<&Prayer::UpdateFlagInapropriateButton>(this);
    std::make_shared<ReportPostTask>(prayerDef)->Execute(Engine::ITask::Done(update), update);
}

void Prayer::UpdateFlagInapropriateButton() {
    prefabElements->ReportProfileButton->interactable = prayerDef->Flaggable;
}

}  // namespace Game
