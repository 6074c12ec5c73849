#pragma once

#include "game/level/player/AbstractPlayerAction.h"

namespace Game {

// Something that the player does with an object of the level. Its clip is asked for with one parameter of the animator. Cut short at any
// moment, by water for example, it leaves the player free.
class AbstractPlayerActionWithObject : public AbstractPlayerAction {
public:
    void Start(const PlayerActionArgs& args) override;
    void Stop() override;
    void Update(float dt) override;

protected:
    static constexpr float TURN_DURATION = 0.2f;  // seconds

    AbstractPlayerActionWithObject(PlayerController& player, PlayerActions kind, int animatorBool)
        : AbstractPlayerAction(player, kind), animatorBool(animatorBool) {}

    virtual bool Begin(const PlayerActionArgs& args) = 0;  // false: there is nothing to do it with

    void Carry();                                // clips and tweens move the player now: neither gravity nor walls count
    void After(float seconds, Handler handler);  // one at a time
    void Finish();                               // what still turns the player goes on

private:
    const int animatorBool;
    bool finished = false;
    float standing = 0;  // seconds that the avatar stands about, as if there were nothing to do
    float waitTime = 0;
    Handler afterWait;
};

}  // namespace Game
