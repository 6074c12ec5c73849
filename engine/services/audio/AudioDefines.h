/*
 * Names the shared music and effects as asset ids built from paths, and the sound id under which
 * speech is played. The path pieces stand above the ids that are joined from them and have to stay
 * there, since these constants are initialised from top to bottom.
 */
#pragma once

#include "engine/services/assets/Asset.h"

// The music and the effects that several features share.
namespace Engine::AudioDefines {

// AudioManager looks for this id in the effects channel only, so speech played in another channel
// does not lower the music.
inline const std::string VOICEOVER =
    "voiceover";  // whoever speaks, so that nobody speaks over somebody else; the music goes down meanwhile

namespace Music {
inline const AssetID OlvaneTheme = "Audio/Music/OlvaneTheme";
}

namespace SoundFX {
inline const std::string ROOT = "Audio/SoundFX/";
inline const std::string UI = "UI/";
inline const std::string OLVANE = "Olvane/";
inline const std::string DEZOD_ROOT = "Dezod/Audio/";

// The pieces join to "Audio/SoundFX/UI/default_click".
inline const AssetID DefaultClick = ROOT + UI + "default_click";
inline const AssetID CloseClick = ROOT + UI + "close_click";
inline const AssetID ToggleClick = ROOT + UI + "toggle_click";
inline const AssetID NotificationPanelClose = ROOT + UI + "Notification_menu_close";
inline const AssetID NotificationPanelOpen = ROOT + UI + "Notification_menu_slide_open";
// Copies CloseClick, so a change there changes this sound too.
inline const AssetID SaveCustomization = CloseClick;
inline const AssetID LightTheSpire = ROOT + OLVANE + "light_the_spire";
inline const AssetID FirebugArrive = ROOT + OLVANE + "firebug_arrive";
inline const AssetID FirebugCollect = ROOT + OLVANE + "firebug_collect";

// Of the firebug game.
inline const AssetID ShootCannon = DEZOD_ROOT + "shoot_cannon";
// Joined from DEZOD_ROOT, which does not lie under ROOT: "Dezod/Audio/catch_ball".
inline const AssetID RecaptureFirebug = DEZOD_ROOT + "catch_ball";
inline const AssetID FirebugLauncherDrag = DEZOD_ROOT + "drag_cannon_loop";
inline const AssetID FirebugLauncherGrab = DEZOD_ROOT + "drag_cannon_grab";
inline const AssetID FirebugVictory = DEZOD_ROOT + "victory";
inline const AssetID FirebugDefeat = DEZOD_ROOT + "game_over";
inline const AssetID RecaptureFeedback = DEZOD_ROOT + "nice";
}  // namespace SoundFX

}  // namespace Engine::AudioDefines
