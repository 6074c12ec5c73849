/*
 * Loads the list of releases from a resource and turns a single release into the text that
 * announces it.
 */
#include "engine/services/config/Releases.h"

#include "engine/services/persistence/PersistedRecord.h"
#include "platform/resources/Resources.h"

namespace Engine {

PERSISTED_RECORD(ReleaseInfo::Version)
PERSISTED_RECORD(ReleaseInfo)
PERSISTED_RECORD(Releases)

void Releases::Load() {
    // Without the resource the list stays as it was; whatever the parser throws goes on to the
    // caller.
    if (const auto text = Platform::Resources::Get().ReadBytes("appReleases.json")) FromJson(Platform::JsonNode::Parse(*text));
}

std::string ReleaseInfo::Version::ToText() const {
    return std::to_string(Major) + "." + std::to_string(Minor) + "." + std::to_string(Bug);
}

std::string ReleaseInfo::GetReleaseNotes() const {
    std::string notes = "Vigilors Of Olvane, " + VersionID.ToText() + ", Client has been deployed to Development\n\n\n";
    // An empty text drops its heading too: with just BugFixes filled, "Bug Fixes:" follows the
    // first line directly.
    for (const auto& [heading, text] : {std::pair("New Features:", &NewFeatures), {"Updates:", &Updates}, {"Bug Fixes:", &BugFixes}})
        if (!text->empty()) notes += std::string(heading) + "\n\n" + *text + "\n\n\n";
    return notes;
}

}  // namespace Engine
