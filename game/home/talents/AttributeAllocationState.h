#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/framework/game/ScreenState.h"
#include "game/home/RoomElements.h"
#include "game/home/talents/AttributeElement.h"

namespace Game {

// All talents in a list, to give points to.
class AttributeDistributionCanvasController : public Engine::Screen<AttributeDistributionCanvasElements> {
public:
    AttributeDistributionCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

private:
    void SetupUI() override;
    void ActivateUI() override;
    void RefreshUI();
    void SelectedAttribute(AttributeElement& element);

    AttributePointData& attributePointData;
    std::vector<Platform::Ref<AttributeElement>> attributeElements;
};

// Where the city's map leads whoever looks for talents.
class AttributeAllocationState : public Engine::ScreenState<AttributeDistributionCanvasController> {
public:
    using ScreenState::ScreenState;
};

}  // namespace Game
