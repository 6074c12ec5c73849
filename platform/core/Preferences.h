#pragma once

#include <map>
#include <string>

#include "platform/core/Single.h"

namespace Platform {

// Small numbers by name that this installation remembers, whoever plays. Kept in a file of the data folder.
class Preferences : public Single<Preferences> {
public:
    Preferences();

    int Get(const std::string& name, int otherwise = 0) const;
    void Set(const std::string& name, int value);

private:
    std::map<std::string, int> values;
};

}  // namespace Platform
