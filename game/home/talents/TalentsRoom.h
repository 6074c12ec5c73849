#pragma once

#include <vector>

#include "engine/framework/world/SceneHelpers.h"
#include "game/data/profile/AttributePointData.h"
#include "game/home/Room.h"
#include "game/home/talents/TalentObject.h"

namespace Game {

enum class TalentsRoomState {
    InactiveState = 0,
    EnhcancementSelectionState = 1,  // the camera shows the tools, and the board from afar
    DisplayingEnhancementState = 2,
    EnteringAttributesBoardState = 3,
    AttributeSelectionState = 4,  // the camera is at the board
    DisplayingAttributeInfoState = 5,
    ExitingAttributesBoardState = 6
};

// The room with the tools of the stories, and with a board on which the player gives points to talents.
class TalentsRoom : public DollyRoom {
public:
    Platform::Ref<Platform::Object> enhancementsZoomPoint, talentsBoardZoomPoint;  // where the camera stands for each

    Platform::Event<TalentsRoomState> OnStateChange;

    TalentsRoomState State() const { return state; }
    void SetState(TalentsRoomState newState);
    void HandleZoomToAttributesBoard();
    void HandleZoomOutOfAttributesBoard();

    COMPONENT(TalentsRoom, DollyRoom, enhancementsZoomPoint, talentsBoardZoomPoint)

protected:
    void HandleEnteringRoom() override;
    void HandleExitingRoom() override;

private:
    TalentsRoomState state = TalentsRoomState::InactiveState;
};

// A talent on the board, with a star for each of its points.
class AttributeObject : public Platform::Component {
public:
    Game::AttributeType AttributeType{};
    std::vector<Platform::Ref<Platform::Object>> ticks;

    void SetTicks(int activeTicks);

    COMPONENT(AttributeObject, Platform::Component, AttributeType, ticks)
};

// What the room's screen uses of its scene.
class TalentsRoomBridge : public Platform::Component {
public:
    Platform::Ref<Engine::TrophyRoomCamera> enhancementsCamera;
    Platform::Ref<Platform::Object> ObjectZoomBackground;  // behind the tool that is looked at
    std::vector<Platform::Ref<TalentObject>> enhancementObjects;
    std::vector<Platform::Ref<AttributeObject>> attributeObjects;

    COMPONENT(TalentsRoomBridge, Platform::Component, enhancementsCamera, ObjectZoomBackground, enhancementObjects, attributeObjects)
};

}  // namespace Game
