#pragma once

#include "engine/framework/tasks/LoadSceneTask.h"

namespace Game {

using Engine::LoadSceneTask;  // for rooms that look for it here

}  // namespace Game
