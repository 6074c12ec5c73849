#include "platform/render/Stage.h"

#include <algorithm>

#include "platform/scene/RegisterComponent.h"

namespace Platform {
namespace {

// The objects with a running stage: a handful, while thousands of renderers ask for theirs.
std::vector<const Object*>& Stages() {
    static std::vector<const Object*> stages;
    return stages;
}

}  // namespace

REGISTER_COMPONENT(Stage)

void Stage::OnRunningChanged() {
    if (Running())
        Stages().push_back(&Owner());
    else
        std::erase(Stages(), &Owner());
}

const Object* Stage::Of(const Object& object) {
    if (Stages().empty()) return nullptr;
    for (const Object* above = &object; above; above = above->Parent())
        if (std::find(Stages().begin(), Stages().end(), above) != Stages().end()) return above;
    return nullptr;
}

}  // namespace Platform
