#pragma once

#include "platform/core/Single.h"
#include "platform/scene/RunningList.h"

namespace Platform {

class Animator;
class ClipPlayer;

// Runs animators and clip players at their places in a frame, and knows how their files are read.
class Animations : public Single<Animations> {
public:
    Animations();

    RunningList<Animator> Animators;
    RunningList<ClipPlayer> ClipPlayers;
};

}  // namespace Platform
