/*
 * Swaps a component's texts in both directions: words into ids for the author, ids into words for
 * the player. Both write through the pointers from Texts, so these must lead to the component's
 * own strings.
 */
#include "game/level/telling/ILocalisable.h"

#include "engine/services/localisation/LocalisationHelpers.h"
#include "game/level/telling/NarrativeManager.h"

namespace Game {

namespace Helpers = Engine::LocalisationHelpers;

bool ILocalisable::CheckForLocalisationId(const std::string& text) {
    return Helpers::CheckTextIsLocalisationId(text);
}

void ILocalisable::ReplaceIdWithTranslation() {
    for (std::string* text : Texts()) *text = NarrativeData::Translated(*text);
}

ILocalisable::Dictionary ILocalisable::ReplaceTextWithLocalisationId(int firstIdNum, const std::string& category) {
    Dictionary dictionary;
    for (std::string* text : Texts()) firstIdNum = CreatNewId(*text, firstIdNum, dictionary, category);
    return dictionary;
}

int ILocalisable::CreatNewId(std::string& line, int idNum, Dictionary& dictionary, const std::string& category) const {
    // The number moves on only when it was used. Counting from 5, with the second of three texts
    // already an id, the others get 5 and 6.
    return SwapInID(line, idNum, dictionary, category) ? idNum + 1 : idNum;
}

bool ILocalisable::SwapInID(std::string& line, int idNum, Dictionary& dictionary, const std::string& category) const {
    if (CheckForLocalisationId(line)) return false;
    // The implementing class must also be a Component, or this cast throws.
    const std::string id = Helpers::GetIdString(idNum, dynamic_cast<const Platform::Component&>(*this).Type().Name);
    // The words are stored before the line is overwritten.
    dictionary.Add(id, line);
    line = id + "," + category;
    return true;
}

}  // namespace Game
