#pragma once

#include <array>
#include <string>

#include "engine/framework/utils/PooledList.h"
#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/Object.h"
#include "platform/text/Text.h"

namespace Platform {
class Camera;
class Text;
}  // namespace Platform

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

    void Setup2D(const std::string& shownText, Platform::Vector3 screenPosition);
    void Setup3D(const std::string& shownText, Platform::Vector3 worldPosition, const Platform::Camera& camera);
    void Draw(Platform::Text& label) const;
};

// Texts and lines that development adds for one frame, in frame hooks; the game itself adds none. Their objects are used again.
class DebugManager {
public:
    static constexpr int NumDebugTypes = static_cast<int>(DebugType::Count);
    static constexpr float TEXTBOX_TEXT_X = 10;
    static constexpr float TEXTBOX_TEXT_Y = 20;
    static constexpr float TEXTBOX_TEXT_OFFSET = 13;

    static DebugManager& Get();

    void Initialise();      // when the game manager starts
    void Update(float dt);  // drops what was added in the last frame

    void SetDebugState(DebugType type, bool enabled) { debugStates.at(static_cast<std::size_t>(type)) = enabled; }
    bool IsDebugTypeEnabled(DebugType type) const { return debugStates.at(static_cast<std::size_t>(type)); }

    // On the screen.
    void AddLogText(const std::string& text);  // below the one before
    void AddText2D(const std::string& text, Platform::Vector3 position);
    void Draw();  // shows them; the game manager calls it at the frame's end

    // In the world, as large as `scale` says wherever it stands; nothing without a main camera.
    void AddText3D(const std::string& text, Platform::Vector3 position, float scale = 1, Platform::Color colour = {});
    void AddLine3D(Platform::Vector3 start, Platform::Vector3 end, float scale = 1, Platform::Color colour = {});
    static float CalcScaleAtDist(float dist);  // the size of a screen's pixel that far from the main camera

private:
    using Pool = PooledList<Platform::Ref<Platform::Object>>;
    template <class T>
    T& Take(Pool& pool, const char* name, Platform::Object* parent);

    std::array<bool, NumDebugTypes> debugStates{};
    PooledList<DebugText2D> debugText2D;
    Pool debugText3D, debugLines, debugLabels;
    float textboxTextY = TEXTBOX_TEXT_Y;
    Platform::Ref<DebugContainer> debugContainer;
    Platform::Ref<Platform::Object> canvas;  // of the labels
};

}  // namespace Engine
