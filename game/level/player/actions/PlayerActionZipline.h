/*
 * Declares the player's action on a zipline, fixed by its constructor to one player action and one
 * animation parameter. The zipline and a second scene object are kept in references, so that the
 * separate swing steps can share them.
 */
#pragma once

#include "game/level/player/actions/AbstractPlayerActionWithObject.h"

namespace Game {

// Along a rope, hanging by one hand.
class PlayerActionZipline : public AbstractPlayerActionWithObject {
public:
    // Explicit, so that a PlayerController is not turned into an action by an implicit conversion.
    explicit PlayerActionZipline(PlayerController& player)
        : AbstractPlayerActionWithObject(player, PlayerActions::Zipline, AnimParameters::BeginZipline) {}

    void Initialise() override;
    void Stop() override;

protected:
    bool Begin(const PlayerActionArgs& args) override;

private:
    void ZiplineSwingBegin();
    void ZiplineSwingReorient();
    void ZiplineSwingGrab();
    void OnZiplineSwingLand();
    void ZiplineSwingFalling();
    void ZiplineSwingEnd();
    void FaceTo(Vector3 place, float duration);
    void LetGo();
    Vector3 Hand() const;  // from the feet

    Platform::Ref<Game::Zipline> zipline;
    Platform::Ref<Platform::Object> ziplineSwingHand;
};

}  // namespace Game
