#pragma once

#include <string>

#include "engine/ui/widgets/LocalisedText.h"

namespace Engine::LocalisationUtils {

inline void LocaliseTextElement(LocalisedWords& textElement, const LocalisationLookupQuery& localisationLookupQuery) {
    textElement.SetLocalisedTextIDAndGroup(localisationLookupQuery.LocalisationId, localisationLookupQuery.GroupId);
}

// A film's address with its language; the service has no Serbian and Portuguese films.
std::string FormatVideoURL(std::string url);

}  // namespace Engine::LocalisationUtils
