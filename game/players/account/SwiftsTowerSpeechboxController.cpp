#include "game/players/account/SwiftsTowerSpeechboxController.h"

#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID DivivTowerSpeechboxSequence = "Prefabs/UI/Canvas/DivivTowerSpeechboxSequence";
const Engine::AssetID DivivTowerSpeechbox = "Prefabs/UI/Canvas/DivivSpeechbox";
}  // namespace Game::UICanvasNames

namespace Game {

using UICanvasNames::DivivTowerSpeechbox;
using UICanvasNames::DivivTowerSpeechboxSequence;

REGISTER_COMPONENT(DivivSpeechbox)
REGISTER_COMPONENT(DivivTowerSpeechboxElements)

void DivivSpeechbox::Initialise(const DivivSpeechboxOptions& options) {
    const auto set = [&options](Platform::Image& who, Platform::Object& bubble, Engine::LocalisedText& label, bool there, bool speaks) {
        who.Owner().SetActive(there);
        bubble.SetActive(speaks);
        label.SetLocalisedTextID(speaks ? options.localisationId : "");
    };
    const bool divivSpeaks = options.speaker == DivivSpeechboxSpeaker::Diviv, middle = options.divivMiddle;
    set(*diviv, *divivSpeechbox, *divivText, options.showDiviv && !middle, divivSpeaks && !middle);
    set(*middleDiviv, *divivMiddleSpeechBox, *divivMiddleText, options.showDiviv && middle, divivSpeaks && middle);
    set(*vigilor, *vigilorSpeechbox, *vigilorText, options.showVigilor, !divivSpeaks);
}

std::shared_ptr<Engine::TaskChain> SwiftsTowerSpeechboxController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({DivivTowerSpeechboxSequence, DivivTowerSpeechbox}));
    return chain;
}

void SwiftsTowerSpeechboxController::InitialiseUI(const std::vector<DivivSpeechboxOptions>& options, bool isModal) {
    modal = isModal;
    elements = InstantiateRootElement(DivivTowerSpeechboxSequence, true).Get<DivivTowerSpeechboxElements>();
    AddButtonListener(elements->NextButton.Get(), Platform::Bind<&SwiftsTowerSpeechboxController::ShowNextSpeechbox>(this));
    speechboxes.clear();
    for (const DivivSpeechboxOptions& one : options) {
        Platform::Object& box = InstantiateObject(DivivTowerSpeechbox, elements->SpeechboxParent.Get());
        speechboxes.emplace_back(box.Get<DivivSpeechbox>())->Initialise(one);
        box.SetActive(false);
    }
    if (Platform::Object* first = CurrentBox()) first->SetActive(true);
}

Platform::Object* SwiftsTowerSpeechboxController::CurrentBox() const {
    return currentSpeechbox < speechboxes.size() ? &speechboxes[currentSpeechbox]->Owner() : nullptr;
}

void SwiftsTowerSpeechboxController::ShowNextSpeechbox() {
    if (Platform::Object* last = CurrentBox()) last->SetActive(false);
    ++currentSpeechbox;
    if (modal && currentSpeechbox + 1 == speechboxes.size()) AskYesOrNo();
    if (Platform::Object* next = CurrentBox())
        next->SetActive(true);
    else
        OnSequenceFinished.Raise(true);
}

void SwiftsTowerSpeechboxController::AskYesOrNo() {
    elements->NextButton->interactable = false;
    for (const auto& [button, answer] : {std::pair(elements->YesButton, true), std::pair(elements->NoButton, false)}) {
        button->Owner().SetActive(true);
        AddButtonListener(button.Get(), Platform::Bind(this, [this, answer = answer] { OnSequenceFinished.Raise(answer); }));
    }
}

}  // namespace Game
