#include "services/analytics/GoogleAnalyticsDispatcher.h"

#include "scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(GoogleAnalyticsDispatcher)

}  // namespace Engine
