#pragma once

#include <array>
#include <string>
#include <vector>

#include "core/Maths.h"
#include "framework/utils/PooledList.h"
#include "scene/ComponentType.h"
#include "scene/Object.h"
#include "text/Text.h"

namespace Engine {

enum class DebugType {
    Invalid = -1,
    All,
    Default,
    SystemIO,
    Controllers,
    CharacterPhysics,
    MixPanel,
    GoogleAnalytics,
    RezodAvorivo,
    Player,
    UI,
    Audio,
    World,
    Network,
    Environment,
    Task,
    Persistable,
    Count
};

// Holds the font of debug texts, and their objects.
class DebugContainer : public Platform::Component {
public:
    std::shared_ptr<Platform::Font> debugFont;
    COMPONENT(DebugContainer, Platform::Component, debugFont)
};

struct DebugText2D {
    std::string text;
    Platform::Vector3 position = {0, 0, 0};  // x and y in pixels from the lower left
};

// The texts that development adds for one frame. Nothing in the game shows them yet.
class DebugManager {
public:
    static constexpr int NumDebugTypes = static_cast<int>(DebugType::Count);
    static constexpr float TEXTBOX_TEXT_X = 10;
    static constexpr float TEXTBOX_TEXT_Y = 20;
    static constexpr float TEXTBOX_TEXT_OFFSET = 13;

    static DebugManager& Get();

    void Initialise();       // when the game manager starts
    void Update(float dt);   // drops the texts of the last frame

    void SetDebugState(DebugType type, bool enabled) { debugStates.at(static_cast<std::size_t>(type)) = enabled; }
    bool DebugState(DebugType type) const { return debugStates.at(static_cast<std::size_t>(type)); }

    void AddLogText(const std::string& text);  // below the one before
    void AddText2D(const std::string& text, Platform::Vector3 position);
    const PooledList<DebugText2D>& Texts() const { return debugText2D; }

private:
    std::array<bool, NumDebugTypes> debugStates{};
    PooledList<DebugText2D> debugText2D;
    float textboxTextY = TEXTBOX_TEXT_Y;
    Platform::Ref<DebugContainer> debugContainer;
};

}  // namespace Engine
