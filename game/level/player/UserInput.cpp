#include "game/level/player/UserInput.h"

#include "game/level/runtime/VUVMainCamera.h"
#include "platform/input/Input.h"
#include "platform/render/Camera.h"

using namespace Platform;

namespace Game {

UserInput::UserInput() : UIInput(std::make_shared<Game::UIInput>()) {}

void UserInput::Update() {
    constexpr float DEAD_ZONE = 0.2f;
    const Input& input = Input::Get();
    requestAutoMoveLeft = input.Axis("Move X") < -DEAD_ZONE;
    requestAutoMoveRight = input.Axis("Move X") > DEAD_ZONE;
    requestAutoJump |= input.WentDown("Jump");
    requestLandingRoll = input.Held("Jump");
    if (!input.PointerHeld()) return;
    requestPerformAction = true;
    performActionPosition = input.PointerPosition();
}

void UserInput::GameUpdate(float dt) {
    UIInput->GameUpdate(dt);
}

bool UserInput::GetUserRequest(AutoMoves action) const {
    return GetKeyRequest(action) || UIInput->GetRequest(action);
}

bool UserInput::GetKeyRequest(AutoMoves action) const {
    switch (action) {
        case AutoMoves::PerformAction: return requestPerformAction;
        case AutoMoves::AutoLeft: return requestAutoMoveLeft;
        case AutoMoves::AutoRight: return requestAutoMoveRight;
        case AutoMoves::AutoJump: return requestAutoJump;
        case AutoMoves::LandingRoll: return requestLandingRoll;
    }
    return false;
}

void UserInput::ClearJumpRequest() {
    requestAutoJump = false;
    UIInput->ClearJumpRequest();
}

RayHit UserInput::GetUserRequest(int layer) const {
    constexpr float REACH = 1000;  // units
    const VUVMainCamera* camera = VUVMainCamera::Instance();
    if (!camera) return {};
    const Ray ray = camera->Lens().RayThrough(Input::Get().PointerPosition());
    return Physics::Get().Raycast(ray.Origin, ray.Direction, REACH, 1u << (layer & 31));
}

}  // namespace Game
