#pragma once

#include <string>
#include <vector>

#include "platform/core/OrderedMap.h"

namespace Game {

// A component whose words stand in the scene. An author has ids made of them; when the level begins, these become the words of the game's
// language.
class ILocalisable {
public:
    using Dictionary = Platform::OrderedMap<std::string, std::string>;  // words by their new ids

    // The ids are counted from the first one; `category` is their group. What has one keeps it.
    Dictionary ReplaceTextWithLocalisationId(int firstIdNum, const std::string& category);
    virtual void ReplaceIdWithTranslation();
    static bool CheckForLocalisationId(const std::string& text);

protected:
    ~ILocalisable() = default;
    virtual std::vector<std::string*> Texts() = 0;

private:
    bool SwapInID(std::string& line, int idNum, Dictionary& dictionary, const std::string& category) const;
    int CreatNewId(std::string& line, int idNum, Dictionary& dictionary, const std::string& category) const;  // the next free number
};

}  // namespace Game
