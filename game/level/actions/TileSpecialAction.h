#pragma once

#include <memory>
#include <string>

#include "game/level/actions/ContextSensitiveButton.h"

namespace Game {

class PlayerController;
class Tile;

// What can be done on a tile beside jumping: its bubble shows while the player is there, and a tap on that or a jump does it. Stands on the
// tile's own object, or on any object within its cell, such as a part of a ladder. Each kind of action derives from it.
class TileSpecialAction : public Platform::Component {
public:
    enum class SpecialActions {
        InstantTeleport = 0,  // also those without a kind of their own
        TentJump = 1,
        ZiplineSwing = 2,
        LadderClimb = 3,
        SmashyRock = 4,
        InteractableObject = 5,
        Lever = 6,
        Vault = 7,
        Slingshot = 8,
        Strength = 9,
        Clouds = 10,
        BrambleBush = 11,
    };

    bool OneShot = false;  // once, until it is reset
    Bubble::PinDirections PinDirection = Bubble::PinDirections::Top;
    bool IsIconFlip = false;
    std::shared_ptr<Platform::Sprite> IconSprite;  // none: the bubble's own
    Platform::Ref<Platform::Object> PinLocation;   // where the bubble is; none: at what it belongs to

    bool ManualButtonDisable = false;  // others forbid it
    SpecialActions TSAType = SpecialActions::InstantTeleport;
    Platform::Event<> OnButtonPressed;  // the bubble was tapped; the action is tried after that

    virtual bool IsButtonAvailable() const;
    virtual void PerformAction(Platform::Object& parent) = 0;
    virtual void UpdateAvailability() {}  // every frame
    virtual bool CheckAvailability() const;
    virtual void Reset();
    virtual bool TryRun();  // whether it ran

    bool ButtonEnabled() const;
    void SetButtonInUse(bool inUse) { buttonInUse = inUse; }

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(TileSpecialAction, Platform::Component, OneShot, PinDirection, IsIconFlip, IconSprite, PinLocation)

    // The floor tile whose cell this object is in; none where there is no floor.
    static Game::Tile* TileAt(const Platform::Object& place);

protected:
    static constexpr float RUNNING = 0.3f;  // see PlayerController::NormalisedSpeed

    bool IsAhead(Platform::Vector3 place) const;       // of the player
    bool RunsAwayFrom(Platform::Vector3 place) const;  // and is held that way
    virtual void CreateContextSensitiveButton(Platform::Object& parent, const std::string& bubbleName);

    Platform::Ref<Game::Tile> Tile;
    Platform::Ref<PlayerController> Player;
    Platform::Ref<ContextSensitiveButton> Button;
    bool buttonInUse = false;
    bool isDone = false;
};

}  // namespace Game
