#pragma once

#include "engine/services/assets/Asset.h"

// The canvases of the screens that every game has. A game's own are listed by the game.
namespace Engine::DialogCanvases {

inline const AssetID CharacterMessageCanvas = "Prefabs/UI/Canvas/CharacterMessageCanvas";
inline const AssetID DisplayMessageCanvas = "Prefabs/UI/Canvas/DisplayMessageCanvas";
inline const AssetID FadeCanvas = "Prefabs/UI/Canvas/FadeCanvas";
inline const AssetID GenericPopup = "Prefabs/UI/Canvas/GenericPopupCanvas";
inline const AssetID LayerCountWarningCanvas = "Prefabs/UI/Canvas/LayerCountWarningCanvas";
inline const AssetID ModalDialogCanvas = "Prefabs/UI/Canvas/ModalDialogCanvas";
inline const AssetID UpdateClientCanvas = "Prefabs/UI/Canvas/UpdateClientCanvas";

}  // namespace Engine::DialogCanvases
