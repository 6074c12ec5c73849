#pragma once

namespace Game {

// Of a panel that slides out of the screen's edge.
enum class PopoutState { Closed = 0, Open = 1 };

}  // namespace Game
