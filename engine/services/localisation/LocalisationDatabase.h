/*
 * Names the table of texts and its columns, so that queries need not spell them out.
 * LocalisationHelpers selects columns by these names and counts them in its own order, not by the
 * numbers of Field.
 */
#pragma once

#include <string>

// The table of all texts in "WorldDefinition.s3db".
namespace Engine::LocalisationDatabase {

constexpr const char* WORLD_DEFINITION_TABLE = "world_definition";

enum class Field { LocalisationId = 0, GroupId = 1, English = 2, Welsh = 9, Serbian = 10, Albanian = 11, BrazilianPortuguese = 12 };

inline std::string GetFieldName(Field field) {
    switch (field) {
        case Field::LocalisationId: return "localisationid";
        case Field::GroupId: return "grpid";
        case Field::English: return "English";
        case Field::Welsh: return "Welsh";
        case Field::Serbian: return "Serbian";
        case Field::Albanian: return "Albanian";
        // The one language whose column is not called like its enumerator.
        case Field::BrazilianPortuguese: return "Portuguese_Brazil";
    }
    // Reached only by a number cast to Field that has no enumerator.
    return "";
}

constexpr int GetFieldIndex(Field field) {
    return static_cast<int>(field);
}

}  // namespace Engine::LocalisationDatabase
