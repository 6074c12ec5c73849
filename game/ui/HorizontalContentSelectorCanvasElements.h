#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "engine/ui/widgets/ScrollRectSnapper.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Button.h"
#include "platform/screen/LayoutGroup.h"

namespace Game {

// A row of pages with cards.
class HorizontalContentSelectorCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> TitleText;
    Platform::Ref<Platform::Button> CloseButton, BackButton, NextPageButton, PreviousPageButton;
    Platform::Ref<Engine::LocalisedText> PageNumbers;
    Platform::Ref<Platform::HorizontalGroup> LayoutGroup;  // of the pages
    Platform::Ref<Engine::ScrollRectSnapper> ScrollRectSnapper;
    std::shared_ptr<Platform::Template> ContentPagePrefab;
    COMPONENT(HorizontalContentSelectorCanvasElements, Platform::Component, TitleText, CloseButton, BackButton, NextPageButton,
              PreviousPageButton, PageNumbers, LayoutGroup, ScrollRectSnapper, ContentPagePrefab)
};

}  // namespace Game
