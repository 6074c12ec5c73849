/*
 * Holds the parts of reading and writing that need no template, so that they are compiled once.
 */
#include "engine/services/persistence/PersistedRecord.h"

#include <algorithm>
#include <cctype>

namespace Engine::Persistence {

std::string BoolText(bool value) {
    return value ? "True" : "False";
}

std::optional<bool> ParseBool(std::string_view text) {
    std::string word(Platform::TrimBlanks(text));
    // The letter is unsigned because tolower is undefined for negative values. "TRUE" gives true;
    // "1" gives none.
    std::transform(word.begin(), word.end(), word.begin(), [](unsigned char letter) { return std::tolower(letter); });
    if (word == "true") return true;
    if (word == "false") return false;
    return std::nullopt;
}

Platform::Color ParseColour(const std::string& text) {
    // Text that can't be read as an int counts as 0, so a colour always comes back.
    return ColorUtils::IntToColour(Platform::ParseNumber<int>(text).value_or(0));
}

void ReadRecord(BasePersistable& record, const JsonNode& node) {
    // Checked first, so that the record is still unchanged when this throws.
    if (!node.IsObject()) throw std::runtime_error("a record must be an object");
    record.FromJson(node);
}

void RefuseCollection(const char* collection, const JsonNode& node, const std::type_info& property, const BasePersistable& record) {
    throw BasePersistableException(std::string("Cannot deserialise a ") + collection + " from a  " + node.KindName() +
                                   " json object. Property: [" + TypeName(property) + "] on " + record.Table().RecordType);
}

}  // namespace Engine::Persistence
