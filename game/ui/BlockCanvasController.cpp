/*
 * Hooks up the given click handler, if there is one.
 */
#include "game/ui/BlockCanvasController.h"

namespace Game {

void BlockCanvasController::ActivateUI() {
    if (args->OnClick) AddButtonListener(elements, args->OnClick);
}

}  // namespace Game
