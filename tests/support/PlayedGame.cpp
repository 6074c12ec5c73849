#include "support/PlayedGame.h"

#include "scene/RegisterComponent.h"

REGISTER_COMPONENT(TestGameManager)
