#pragma once

#include <string>
#include <vector>

#include "engine/services/persistence/BasePersistable.h"

namespace Engine {

// What a version of the game brought.
class ReleaseInfo : public BasePersistable {
public:
    struct Version : BasePersistable {
        int Major = 0, Minor = 0, Bug = 0;
        std::string ToText() const;  // "1.4.12"
        PERSISTED(Version, BasePersistable, Major, Minor, Bug)
    };
    Version VersionID;
    std::string NewFeatures, Updates, BugFixes;

    std::string GetReleaseNotes() const;

    PERSISTED(ReleaseInfo, BasePersistable, VersionID, NewFeatures, Updates, BugFixes)
};

// The resource "appReleases", for developers; empty without it.
class Releases : public BasePersistable {
public:
    std::vector<ReleaseInfo> ReleasesList;  // the newest first

    void Load();
    const ReleaseInfo* LatestRelease() const { return ReleasesList.empty() ? nullptr : &ReleasesList.front(); }

    PERSISTED(Releases, BasePersistable, ReleasesList)
};

}  // namespace Engine
