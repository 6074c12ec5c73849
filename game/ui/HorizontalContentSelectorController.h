#pragma once

#include "engine/framework/game/Screen.h"
#include "game/ui/ContentSelectorItem.h"
#include "game/ui/HorizontalContentSelectorCanvasElements.h"

namespace Game {

class AbstractContentItemDefinition;
using ContentPointer = std::shared_ptr<AbstractContentItemDefinition>;

struct HorizontalContentSelectorArgs : Engine::Args {
    std::string Title;                                            // a text id
    std::shared_ptr<Platform::Template> ContentPageOptionPrefab;  // a card
    std::vector<ContentPointer> Content;                          // a card each
    Platform::Callback<void()> OnBackClicked, OnCloseClicked;     // without a way back there is no such button

    virtual void NotifyContentItemCreated(const ContentPointer& itemModel, ContentSelectorItem& contentSelectorItem) const = 0;
};

// For cards of one kind.
template <class TContentSelectorItem>
struct HorizontalContentSelectorArgsOf : HorizontalContentSelectorArgs {
    Platform::Callback<void(const ContentPointer&, TContentSelectorItem&)> OnContentItemCreated;  // fills the card

    void NotifyContentItemCreated(const ContentPointer& itemModel, ContentSelectorItem& contentSelectorItem) const override {
        if (auto* card = dynamic_cast<TContentSelectorItem*>(&contentSelectorItem)) OnContentItemCreated(itemModel, *card);
    }
};

// Content to choose from, on pages of six cards. They are made anew each time that it is shown.
class HorizontalContentSelectorController : public Engine::Screen<HorizontalContentSelectorCanvasElements, HorizontalContentSelectorArgs> {
public:
    static constexpr int MAX_ITEMS_PER_PAGE = 6;

    HorizontalContentSelectorController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    void SetTitle(const std::string& title);  // a text id
    void OnNextPage() { Turn(1); }
    void OnPreviousPage() { Turn(-1); }

    void GameUpdate(float dt) override;

private:
    void SetupUI() override;
    void ActivateUI() override;
    void AddPage(int first, int end);
    void Turn(int pages);
    void UpdatePageSelector(int currentPage);

    Platform::Vector2 pageSize = {0, 0};
};

}  // namespace Game
