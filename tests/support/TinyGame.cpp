#include "support/TinyGame.h"

#include "scene/RegisterComponent.h"

REGISTER_COMPONENT(TinyGameManager)
