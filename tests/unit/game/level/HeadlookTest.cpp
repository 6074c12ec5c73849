/*
 * Has the real player's head follow an object and measures how well the two line up. The behaviour
 * is switched on with a target; Looks then compares the head's forward axis with the direction to
 * it. Time has to run in between, since the head turns gradually and the behaviour also needs time
 * to end.
 */
#include "platform/animation/Animator.h"
#include "support/PlayedLevel.h"

using namespace Platform;

namespace {

class HeadlookTest : public PlayedLevel {
protected:
    void SetUp() override {
        Build({"======"});
        Place(4);
        target = &Object::Make("Bird");
    }
    static constexpr auto HEADLOOK = Game::PlayerController::PlayerBehaviours::Headlook;
    void LookAtTarget() { player->ActivateBehaviour(HEADLOOK, Game::HeadlookBehaviourArgs(target.Get())); }
    // 1: straight at the target, -1: away from it.
    float Looks() const {
        const Transform& head = player->Animator->Bone("Head")->Transform;
        return glm::dot(head.Forward(), glm::normalize(target->Transform.Position() - head.Position()));
    }
    // Placed relative to the head as it is now, so the direction doesn't depend on the player's
    // height.
    void Show(Vector3 way) { target->Transform.SetPosition(player->Animator->Bone("Head")->Transform.Position() + way); }

    Ref<Object> target;
};

}  // namespace

TEST_F(HeadlookTest, FollowsWhatIsAheadAndComesBack) {
    Show({3, 1.5f, -1});
    LookAtTarget();
    Run(0.1f);
    EXPECT_LT(Looks(), 0.99f);  // it takes its time
    Run(1.5f);
    // A cosine of 0.99 allows about eight degrees.
    EXPECT_GT(Looks(), 0.99f);
    Show({3, -1, 1});
    Run(1.5f);
    EXPECT_GT(Looks(), 0.99f);
    player->DeactivateBehaviour(HEADLOOK);
    Run(2);
    EXPECT_FALSE(player->Behaviour(HEADLOOK).Active());
}

TEST_F(HeadlookTest, NobodyTurnsTheHeadToTheBack) {
    Show({-3, 0, 0});
    LookAtTarget();
    Run(2);
    EXPECT_LT(Looks(), 0);
}

TEST_F(HeadlookTest, EndsWhenItsTargetIsGone) {
    Show({3, 2, 0});
    LookAtTarget();
    Run(1);
    target->Destroy();
    Run(2);
    EXPECT_FALSE(player->Behaviour(HEADLOOK).Active());
}
