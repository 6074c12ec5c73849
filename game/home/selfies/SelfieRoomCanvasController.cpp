#include "game/home/selfies/SelfieRoomCanvasController.h"

#include "game/data/definitions/GameDefinitions.h"
#include "game/home/selfies/Selfie.h"
#include "game/manager/GameManager.h"
#include "platform/core/Log.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Game::UICanvasNames {
const Engine::AssetID SelfieRoomCanvas = "Prefabs/UI/Canvas/SelfieRoomCanvas";
}

using Platform::Bind;

namespace Game {

REGISTER_COMPONENT(SelfieRoomCanvasElements)

namespace {

// A photo is as large as the screen, and there may be a dozen of them: on the wall, fewer pixels will do.
Platform::Pixels ForTheWall(const Platform::Pixels& photo) {
    constexpr int HIGH = 540;
    const int step = std::max(1, photo.Height / HIGH);
    Platform::Pixels small{photo.Width / step, photo.Height / step, {}};
    small.Bytes.reserve(small.Row() * small.Height);
    for (int y = 0; y < small.Height; ++y)
        for (std::size_t x = 0; x < small.Row(); ++x) {
            const std::size_t corner = y * step * photo.Row() + x / photo.Parts * step * photo.Parts + x % photo.Parts;
            int sum = 0;
            for (int i = 0; i < step * step; ++i) sum += photo.Bytes[corner + i / step * photo.Row() + i % step * photo.Parts];
            small.Bytes.push_back(static_cast<std::uint8_t>(sum / (step * step)));
        }
    return small;
}

// The middle of the photo, in the frame's shape.
void Hang(Platform::MeshRenderer& frame, const Platform::Texture& photo) {
    const Platform::Vector3 size = frame.Owner().Transform.LocalScale();
    const float wider = static_cast<float>(photo.Width()) / static_cast<float>(photo.Height()) / (size.x / size.y);
    Platform::Material& look = frame.Look.Own();
    look.MainTexture = std::make_shared<Platform::Texture>(ForTheWall(photo.ReadPixels()));
    look.MainTexture->Source = [read = photo.Source] { return ForTheWall(read()); };  // on the card, its pixels needn't be here, too
    look.TextureScale = {1 / std::max(wider, 1.0f), std::min(wider, 1.0f)};
    look.TextureOffset = (Platform::Vector2(1) - look.TextureScale) / 2.0f;
    frame.Owner().SetActive(true);
}

}  // namespace

SelfieRoomCanvasController::SelfieRoomCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::SelfieRoomCanvas),
      playerInventoryController(CreateController<PlayerInventoryChestCanvasController>()) {}

std::shared_ptr<Engine::TaskChain> SelfieRoomCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    chain->Add(playerInventoryController.GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> SelfieRoomCanvasController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    chain->Add(playerInventoryController.GetActivationTasks());
    return chain;
}

void SelfieRoomCanvasController::SetupUI() {
    room = Platform::Scenes::Get().FindFirst<SelfieRoom>();
    room->OnEnterEnd += Bind(this, [this] { elements->Canvas->SetEnabled(true); });
    room->OnSelfieSelected += Bind<&SelfieRoomCanvasController::ShowTitle>(this);
    elements->Canvas->SetEnabled(false);
    HangPictures();
}

void SelfieRoomCanvasController::ActivateUI() {
    AddButtonListener(elements->CloseButton, [this] {
        if (room->IsSelfieSelected()) return room->ExitSelfieView();
        elements->Canvas->SetEnabled(false);
        playerInventoryController.SetInventoryVisible(false);  // another finger may have opened it just now
        room->Exit();
    });
}

// Each story has its frame. The first one is the practice, where there is nothing to remember yet.
void SelfieRoomCanvasController::HangPictures() {
    const auto& stories = AsGameManager(gameManager).GameDefinitions->BPMs;
    auto frame = room->selfiePictureFrames.begin();
    for (auto story = std::next(stories.begin()); story != stories.end(); ++story, ++frame) {
        if (frame == room->selfiePictureFrames.end()) {
            Platform::Log::Error("There are more bpm definitions than selfie picture frames available. Please add more.");
            return;
        }
        const Selfie selfie(gameManager.User->Descriptor, story->first);
        if (selfie.HasPicture) Hang(*(*frame)->selfiePictureRenderer, *selfie.Image);
    }
}

void SelfieRoomCanvasController::ShowTitle() {
    elements->Tile->SetLocalisedTextID(room->IsSelfieSelected() ? "interface.Selfie_Picture_Title" : "interface.Selfie_Room_Title");
}

}  // namespace Game
