/*
 * Holds the references for a canvas that shows pages side by side: its title, buttons, page
 * numbers, the group for the pages and the template of a page.
 */
#pragma once

#include "scene/SceneFile.h"
#include "screen/Button.h"
#include "screen/LayoutGroup.h"
#include "ui/widgets/LocalisedText.h"
#include "ui/widgets/ScrollRectSnapper.h"

namespace Engine {

// A row of pages with cards.
class HorizontalContentSelectorCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> TitleText;
    Platform::Ref<Platform::Button> CloseButton, BackButton;
    Platform::Ref<LocalisedText> PageNumbers;
    Platform::Ref<Platform::HorizontalGroup> LayoutGroup;  // of the pages
    // The type is written with its namespace because the member has the same name and hides it
    // inside the class.
    Platform::Ref<Engine::ScrollRectSnapper> ScrollRectSnapper;
    std::shared_ptr<Platform::Template> ContentPagePrefab;
    COMPONENT(HorizontalContentSelectorCanvasElements, Platform::Component, TitleText, CloseButton, BackButton, PageNumbers, LayoutGroup,
              ScrollRectSnapper, ContentPagePrefab)
};

}  // namespace Engine
