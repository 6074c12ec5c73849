#pragma once

#include "platform/animation/AnimatorGraph.h"

namespace Game {

// What the avatars' animator understands: its parameters and states, as it knows them, and the speeds that its clips are made for.
struct PlayerAnimationDefines {
    static constexpr float EDGE_STOP_BUFFER = 0.1f;                                         // units kept from an edge when stopping
    static constexpr float SPRINT_SPEED = 4.573f, RUN_SPEED = 3.894f, WALK_SPEED = 1.502f;  // units a second
    static constexpr float TURNING_SPEED = RUN_SPEED;

#define ANIMATOR_NAME(field, name) static constexpr int field = Platform::AnimatorHash(name)
    struct Parameters {
        ANIMATOR_NAME(IdleState, "IdleState");
        ANIMATOR_NAME(Crouch, "Crouch");
        ANIMATOR_NAME(GameStartTrigger, "GameStartTrigger");
        ANIMATOR_NAME(NormalisedSpeed, "NormalisedSpeed");
        ANIMATOR_NAME(SpeedX, "SpeedX");
        ANIMATOR_NAME(FootstepFraction, "FootstepFraction");
        ANIMATOR_NAME(DirectionX, "DirectionX");
        ANIMATOR_NAME(IsFloating, "IsFloating");
        ANIMATOR_NAME(IsGravityIgnored, "IsGravityIgnored");
        ANIMATOR_NAME(DrowningTrigger, "DrowningTrigger");
        ANIMATOR_NAME(LandingVelocityY, "LandingVelocityY");
        ANIMATOR_NAME(StepAngle, "StepAngle");
        ANIMATOR_NAME(StepAmount, "StepAmount");
        ANIMATOR_NAME(StepFoot, "StepFoot");
        ANIMATOR_NAME(JumpSmall, "JumpSmall");
        ANIMATOR_NAME(JumpBig, "JumpBig");
        ANIMATOR_NAME(IsTurning, "IsTurning");
        ANIMATOR_NAME(Brace, "IsBracing");
        ANIMATOR_NAME(Freehang, "IsFreehang");
        ANIMATOR_NAME(ClimbUp, "TriggerClimbingUp");
        ANIMATOR_NAME(BeginBounceJump, "BeginBounceJump");
        ANIMATOR_NAME(BeginZipline, "BeginZipline");
        ANIMATOR_NAME(ZiplineSwingLand, "TriggerZiplineSwingLand");
        ANIMATOR_NAME(LedgeBrake, "LedgeBrake");
        ANIMATOR_NAME(BeginLadderClimb, "BeginLadderClimb");
        ANIMATOR_NAME(EndLadderClimb, "EndLadderClimb");
        ANIMATOR_NAME(LadderClimbUp, "LadderClimbUp");
        ANIMATOR_NAME(LadderClimbDown, "LadderClimbDown");
        ANIMATOR_NAME(LadderClimbBreak, "LadderClimbBreak");
        ANIMATOR_NAME(ShakeHead, "ShakeHead");
        ANIMATOR_NAME(Hop, "Hop");
        ANIMATOR_NAME(Step, "Step");
        ANIMATOR_NAME(HandOut, "HandOut");
        ANIMATOR_NAME(OperateWinch, "OperateWinch");
        ANIMATOR_NAME(ClimbTargetDistX, "ClimbTargetDistX");
        ANIMATOR_NAME(EndTutorial, "EndTutorial");
        ANIMATOR_NAME(Vault, "Vault");
    };

    struct Nodes {
        ANIMATOR_NAME(Waiting, "Base Layer.Waiting");  // until the game starts
        ANIMATOR_NAME(Locomotion, "Locomotion.Locomote");
        ANIMATOR_NAME(TurnLF, "Locomotion.Turn LF");
        ANIMATOR_NAME(TurnRF, "Locomotion.Turn RF");
        ANIMATOR_NAME(Crouch, "Locomotion.Crouch");
        ANIMATOR_NAME(Falling, "Falling.Falling");
        ANIMATOR_NAME(FallingLanding, "Falling.Landing");
        ANIMATOR_NAME(FallingRolling, "Falling.Rolling");
        ANIMATOR_NAME(FallingImpact, "Falling.Impact");
        ANIMATOR_NAME(FallingImpactIdle, "Falling.Impact Idle");
        ANIMATOR_NAME(FallIntoWater, "Falling.Fall Into Water");
        ANIMATOR_NAME(JumpSmallLF, "Jump Small.Jump Small LF");
        ANIMATOR_NAME(JumpSmallRF, "Jump Small.Jump Small RF");
        ANIMATOR_NAME(JumpSmallBlend, "Jump Small.Jump Small Blend");
        ANIMATOR_NAME(JumpSmallSteady, "Jump Small.Jump Small Steady");
        ANIMATOR_NAME(JumpBigBlend, "Jump Big.Jump Big Blend");
        ANIMATOR_NAME(VaultLeftRF, "Vault.VaultLeftRF");
        ANIMATOR_NAME(VaultLeftLF, "Vault.VaultLeftLF");
        ANIMATOR_NAME(VaultRightRF, "Vault.VaultRightRF");
        ANIMATOR_NAME(VaultRightLF, "Vault.VaultRightLF");
        ANIMATOR_NAME(BracedRun, "Braced.Braced Run");
        ANIMATOR_NAME(BracedJumpToBraced, "Braced.Jump To Braced");
        ANIMATOR_NAME(BracedLocomotionToBracedRun, "Braced.Locomotion To Braced");
        ANIMATOR_NAME(BracedIdle, "Braced.Braced Idle");
        ANIMATOR_NAME(BracedClimb, "Braced.Braced Climb");
        ANIMATOR_NAME(FreehangStandToFreehang, "Freehang.Stand To Freehang");
        ANIMATOR_NAME(FreehangJumpToFreehang, "Freehang.Jump To Freehang");
        ANIMATOR_NAME(FreehangLocomotionToFreehang, "Freehang.Locomotion To Freehang");
        ANIMATOR_NAME(FreehangIdle, "Freehang.Freehang Idle");
        ANIMATOR_NAME(FreehangClimb, "Freehang.Freehang Climb");
        ANIMATOR_NAME(FreehangRun, "Freehang.Freehang Run");
        ANIMATOR_NAME(LadderClimbStart, "Ladder Climb.Ladder Climb Start");
        ANIMATOR_NAME(ClimbUp, "Ladder Climb.Climb Up");
        ANIMATOR_NAME(SlideDown, "Ladder Climb.Climb Down");
        ANIMATOR_NAME(RespawnStart, "Respawn.Respawn Start");
        ANIMATOR_NAME(RespawnLanding, "Respawn.Fall to Landing");
        ANIMATOR_NAME(HandOut, "Hand Out.Hand Out");
        ANIMATOR_NAME(HandOutEnd, "Hand Out.Hand Out End");
        ANIMATOR_NAME(OperateWinch, "Operate Winch.Operate Winch");
        ANIMATOR_NAME(Hop, "Hop.Hop");
        ANIMATOR_NAME(StepLF, "Step.Step LF");
        ANIMATOR_NAME(StepRF, "Step.Step RF");
        ANIMATOR_NAME(RunningBounceJumpStart, "Bounce Jump.Running Bounce Jump Start");
        ANIMATOR_NAME(BounceJumpStart, "Bounce Jump.Bounce Jump Start");
        ANIMATOR_NAME(BounceJumpFly, "Bounce Jump.Bounce Jump Fly");
        ANIMATOR_NAME(ZiplineSwingStart, "Zipline.Zipline Swing Start");
        ANIMATOR_NAME(ZiplineSwingLoop, "Zipline.Zipline Swing Loop");
    };
#undef ANIMATOR_NAME
};

}  // namespace Game
