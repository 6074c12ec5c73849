/*
 * Plays the tutorial as a row of sections that share one camera, one canvas and one button. Each
 * section flies the camera, shows its text on arrival and waits for a tap; its end calls PlayNext,
 * which starts the following section or reports that all are done.
 */
#include "game/unopened/square/TutorialTransitionHandler.h"

using Platform::Bind;

namespace Game {

TutorialSectionView::TutorialSectionView(std::unique_ptr<CommunityHubStateCameraTransition> transition, Platform::Object& canvas,
                                         Engine::TutorialElements& elements, std::string textID)
    : cameraTransition(std::move(transition)), canvas(&canvas), elements(&elements), textID(std::move(textID)) {
    // Needs this->, as plain canvas would name the constructor's parameter, which the lambda does
    // not capture.
    cameraTransition->OnComplete += Bind(this, [this] { this->canvas->SetActive(true); });
}

void TutorialSectionView::Play() {
    isPlaying = true;
    elements->textDisplay->SetLocalisedTextID(textID);
    elements->canvasButton->Clicked += Bind<&TutorialSectionView::Complete>(this);
    cameraTransition->Begin();
}

void TutorialSectionView::Complete() {
    // Clears the flag and tests its old value in one go, so a section ends once for each Play.
    if (!std::exchange(isPlaying, false)) return;
    // The button is shared, so this section lets go of it before OnSectionComplete starts the next
    // one, which adds its own handler.
    elements->canvasButton->Clicked -= Bind<&TutorialSectionView::Complete>(this);
    canvas->SetActive(false);
    OnSectionComplete.Raise();
}

TutorialTransitionHandler::TutorialTransitionHandler(Engine::AbstractGameManager& gameManager, Platform::Object& target,
                                                     const std::vector<TutorialStage>& stages, Platform::Object& canvas,
                                                     Engine::TutorialElements& elements) {
    for (const TutorialStage& stage : stages) {
        auto transition = std::make_unique<CommunityHubStateCameraTransition>(gameManager, CommunityHubStates::None,
                                                                              CommunityHubStates::None, target, *stage.cameraTransform);
        sections.push_back(
            std::make_unique<TutorialSectionView>(std::move(transition), canvas, elements, stage.tutorialTextLocalisationID));
        sections.back()->OnSectionComplete += Bind<&TutorialTransitionHandler::PlayNext>(this);
    }
}

void TutorialTransitionHandler::PlayNext() {
    // With two stages, Begin and the first tap play sections 0 and 1, and the second tap finds
    // played at 2 and raises OnComplete. Without stages, Begin raises it at once.
    if (played == sections.size()) return OnComplete.Raise();
    sections[played++]->Play();
}

}  // namespace Game
