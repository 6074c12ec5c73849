#include "engine/services/analytics/GoogleAnalyticsDispatcher.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(GoogleAnalyticsDispatcher)

}  // namespace Engine
