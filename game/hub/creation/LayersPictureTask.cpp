#include "game/hub/creation/LayersPictureTask.h"

#include <algorithm>

#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/assets/LoadAssetsTask.h"
#include "engine/services/localisation/Localisation.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/hub/creation/PrayerCreator.h"
#include "game/manager/GameManager.h"

using Platform::Bind;

namespace Game {

// One of the game's own, in any language.
static bool IsPhrase(const GameDefinitions& game, const std::string& text) {
    Engine::Localisation& texts = Engine::Localisation::Get();
    const Engine::Language own = texts.ActiveLanguage;
    const auto says = [&](const PrayerPhrase& phrase) { return texts.GetTranslation(phrase.LocalisedTextID) == text; };
    bool known = false;
    do {
        for (const auto& [id, set] : game.PrayerPhrases) known |= std::ranges::any_of(set->Phrases, says);
        texts.ToggleLanguage();
    } while (texts.ActiveLanguage != own);
    return known;
}

void LayersPictureTask::RunTask() {
    if (!owner) return NotifyFault("Nobody wants the picture", {});
    canvas = &owner->CreateController<PrayerCreator>();
    const auto chain = canvas->GetInitialiseAndActivateTasks({}, std::make_shared<PrayerCreatorArgs>(width));
    for (const auto& [id, phrases] : Game::GameManager::Current().GameDefinitions->PrayerPhrases)
        if (phrases->Phrases.empty()) chain->Add(phrases->GetLoadConfigTask());
    chain->Execute(Bind<&LayersPictureTask::Build>(this), Bind<&LayersPictureTask::Fail>(this));
}

void LayersPictureTask::Abort() {
    CleanUp();
    AbstractTask::Abort();
}

void LayersPictureTask::Build() {
    if (!IsRunning || !canvas) return;
    canvas->DeserialiseLayers(layers);
    LeaveOutStrangeLayers();
    if (canvas->Layers.empty()) return Fail();
    std::make_shared<Engine::LoadAssetsTask>(canvas->GetRequiredAssets())
        ->Execute(Bind<&LayersPictureTask::TakePicture>(this), Bind<&LayersPictureTask::Fail>(this));
}

// Who sends posts with a program of their own could write anything to all children.
void LayersPictureTask::LeaveOutStrangeLayers() {
    const GameDefinitions& game = *Game::GameManager::Current().GameDefinitions;
    for (const auto& layer : std::vector(canvas->Layers)) {
        const auto* sticker = dynamic_cast<StickerLayer*>(layer.get());
        const auto* words = dynamic_cast<TextLayer*>(layer.get());
        const bool known = sticker ? game.StickerCatalogue.Contains(sticker->StickerID) : words && IsPhrase(game, words->Text());
        if (!known) canvas->DestroyLayer(layer);
    }
}

void LayersPictureTask::TakePicture(const Engine::AssetMap& assets) {
    if (!IsRunning || !canvas) return;
    canvas->LoadLayers(assets);
    canvas->CanvasCamera->Draw();
    const auto picture = Engine::NodeUtils::ToTexture2D(*canvas->CanvasRT());
    CleanUp();
    NotifyResult("", picture);
}

void LayersPictureTask::Fail() {
    if (!IsRunning) return;
    CleanUp();
    NotifyFault("The layers can't be put together", {});
}

void LayersPictureTask::CleanUp() {
    if (canvas) canvas->Destroy();
}

}  // namespace Game
