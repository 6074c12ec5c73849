#include "support/PlayedGame.h"

#include "platform/scene/RegisterComponent.h"

REGISTER_COMPONENT(TestGameManager)
