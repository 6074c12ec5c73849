/*
 * Turns the list of pieces into a map by part and hands it to the character's visuals once, at
 * creation.
 */
#include "demo/Dress.h"

#include "game/characters/CharacterVisuals.h"
#include "platform/scene/RegisterComponent.h"

REGISTER_COMPONENT(Dress)

void Dress::OnCreated() {
    Game::Home::WornItems worn;
    // If a part is named twice, the later piece wins.
    for (const Piece& piece : pieces) worn[piece.part] = {piece.item, piece.color};
    Owner().Get<Game::Home::CharacterVisuals>()->SetFromClothingData(worn);
}
