/*
 * Places the progress indicator along its bar as a share of the bar's width: 0.25 of a bar 400
 * wide gives x = 100.
 */
#include "game/hall/scroll/TimelineScrollPage.h"

#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(TimelineScrollPage)

void TimelineScrollPage::SetStoryProgressBar(float percent) {
    progressIndicator->Owner().Rect()->SetAnchoredPosition({progressBar->Owner().Rect()->Size().x * percent, 0});
}

}  // namespace Game
