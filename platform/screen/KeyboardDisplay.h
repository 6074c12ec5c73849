#pragma once

#include "platform/core/Ref.h"

namespace Platform {

class Object;
class OnScreenKeyboard;

// Shows what is typed on a keyboard that was opened without an input field: one line at the top of the screen, with a button that ends
// the typing. A phone's own keyboard covers the lower half.
class KeyboardDisplay {
public:
    void Update();

private:
    void Make();

    Ref<Object> line;
};

}  // namespace Platform
