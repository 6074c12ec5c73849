#include "game/ui/HorizontalContentSelectorController.h"

namespace Game::UICanvasNames {
const Engine::AssetID HorizontalContentSelectorCanvas = "Prefabs/UI/Canvas/HorizontalContentSelectorCanvas";
}

using Platform::Bind;
using Platform::Object;

namespace Game {

HorizontalContentSelectorController::HorizontalContentSelectorController(Engine::AbstractGameManager& gameManager,
                                                                         AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::HorizontalContentSelectorCanvas) {}

void HorizontalContentSelectorController::SetupUI() {
    elements->ScrollRectSnapper->OnPageChangeStarted += Bind<&HorizontalContentSelectorController::UpdatePageSelector>(this);
    SetTitle(args->Title);
    elements->BackButton->Owner().SetActive(static_cast<bool>(args->OnBackClicked));
}

void HorizontalContentSelectorController::SetTitle(const std::string& title) {
    elements->TitleText->text = Engine::Localisation::Get().GetTranslation(title);
}

void HorizontalContentSelectorController::ActivateUI() {
    AddButtonListener(elements->CloseButton, args->OnCloseClicked);
    AddButtonListener(elements->BackButton, args->OnBackClicked);
    AddButtonListener(elements->NextPageButton, [this] { OnNextPage(); });
    AddButtonListener(elements->PreviousPageButton, [this] { OnPreviousPage(); });

    for (Object* page : std::vector(elements->LayoutGroup->Owner().Children())) page->Destroy();
    const int count = static_cast<int>(args->Content.size());
    const int pages = (count + MAX_ITEMS_PER_PAGE - 1) / MAX_ITEMS_PER_PAGE;
    for (int page = 0; page < pages; ++page) AddPage(page * MAX_ITEMS_PER_PAGE, std::min(count, (page + 1) * MAX_ITEMS_PER_PAGE));
    elements->ScrollRectSnapper->screens = pages;
    elements->ScrollRectSnapper->SetupSnapPoints();
    elements->NextPageButton->Owner().SetActive(pages > 1);
    elements->PreviousPageButton->Owner().SetActive(pages > 1);
    UpdatePageSelector(elements->ScrollRectSnapper->CurrentPage());
}

// As wide as the window, so that each snap shows one whole.
void HorizontalContentSelectorController::AddPage(int first, int end) {
    Object& page = InstantiateObject(elements->ContentPagePrefab->Root(), &elements->LayoutGroup->Owner());
    page.Rect()->SetSize(elements->ScrollRectSnapper->Owner().Rect()->Size());
    Object& grid = page.GetBelow<Platform::GridGroup>()->Owner();
    for (int i = first; i < end; ++i)
        args->NotifyContentItemCreated(args->Content[i],
                                       *InstantiateObject(args->ContentPageOptionPrefab->Root(), &grid).Get<ContentSelectorItem>());
}

// The window may have another shape now.
void HorizontalContentSelectorController::GameUpdate(float dt) {
    Screen::GameUpdate(dt);
    const Platform::Vector2 window = elements->ScrollRectSnapper->Owner().Rect()->Size();
    if (std::exchange(pageSize, window) == window) return;
    for (Object* page : elements->LayoutGroup->Owner().Children()) page->Rect()->SetSize(window);
    Turn(0);
}

void HorizontalContentSelectorController::Turn(int pages) {
    Engine::ScrollRectSnapper& snapper = *elements->ScrollRectSnapper;
    snapper.SetHorizontalPage(snapper.CurrentPage() + pages);
    UpdatePageSelector(snapper.CurrentPage());
}

void HorizontalContentSelectorController::UpdatePageSelector(int currentPage) {
    elements->PageNumbers->SetFormatValues({currentPage + 1, elements->ScrollRectSnapper->screens});
}

}  // namespace Game
