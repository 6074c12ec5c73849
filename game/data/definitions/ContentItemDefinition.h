#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/framework/tasks/ITask.h"
#include "engine/services/assets/Asset.h"
#include "engine/services/localisation/Localisation.h"
#include "platform/core/DateTime.h"
#include "platform/core/JsonNode.h"
#include "platform/core/Maths.h"

namespace Game {

// What every config may hold.
struct ContentConfig {
    std::optional<std::string> TargetContentID;  // the content that it belongs to
    std::optional<std::string> ReleaseDate;
    BOOST_DESCRIBE_CLASS(ContentConfig, (), (TargetContentID, ReleaseDate), (), ())
};

// A piece of content that players can own, play or be given: a story, a quiz, a sticker, a colour. Its files are named after its path:
//
//     PATH_Config      a resource: how it is made up
//     PATH_Descriptor  a group of texts: "Name" and "Description"
//     PATH_Content     a group of texts: what it says
class AbstractContentItemDefinition {
public:
    AbstractContentItemDefinition(std::string id, const std::string& path);
    virtual ~AbstractContentItemDefinition() = default;

    std::string ID;
    std::string Path;
    Engine::LocalisedString Name, Description;
    std::optional<std::string> ParentContentID;  // the content that it belongs to
    Platform::DateTime ReleaseDate;              // given only on days after it
    Engine::AssetPointer ConfigAsset;            // of GetLoadTasks
    bool LoadedLocalisationDescription = false;  // from a file of its own

    virtual std::string ContentType() const = 0;
    // Loads the config, and leaves it unread.
    virtual Engine::TaskPointer GetLoadTasks();
    // Name and description from a resource, where the database of texts lacks them.
    virtual Engine::TaskPointer GetLocaliseDescriptorTask();
    // Reads the item's config; none when it has none.
    virtual Engine::TaskPointer GetLoadConfigTask() { return nullptr; }
    virtual void ParseConfig(const Platform::JsonNode& node);
    void ParseJSonConfig(const Platform::JsonNode& node) { ParseConfig(node); }  // one that stands within a list

    Engine::AssetID ConfigAssetID() const { return Path + "_Config"; }
    std::string LocalisedDescriptorFilePath() const { return Path + "_Descriptor"; }
    Engine::AssetID LocalisedDescriptorFileAssetID() const { return LocalisedDescriptorFilePath(); }
    std::string LocalisedContentFilePath() const { return Path + "_Content"; }
    Engine::AssetID LocalisedContentAssetID() const { return LocalisedContentFilePath(); }

    void SetParentContentID(std::string parentID) { ParentContentID = std::move(parentID); }

protected:
    Engine::TaskPointer GetLoadAndParseConfigTask();  // a config that is no text leaves the item as it is
    static std::vector<std::string> ParseStringList(const Platform::JsonNode& list);
    static Engine::TaskPointer CreateLoadAssetTask(const Engine::AssetID& assetID,
                                                   std::function<void(const Engine::AssetPointer&)> onResult);
    void Take(const ContentConfig& config);
};

using ContentPointer = std::shared_ptr<AbstractContentItemDefinition>;

// A colour for hair or clothes.
class ColorCustomizationDefinition : public AbstractContentItemDefinition {
public:
    ColorCustomizationDefinition(const std::string& customisationType, int index, Platform::Color colour)
        : AbstractContentItemDefinition(customisationType + "Color" + std::to_string(index), ""),
          CustomisationType(customisationType),
          ContentColour(colour) {}

    std::string CustomisationType;  // "Hair", else clothing
    Platform::Color ContentColour;  // channels from 0 to 255, as the file has them

    bool IsHair() const { return CustomisationType == "Hair"; }
    Platform::Color NormalizedColor() const;
    std::string ContentType() const override;
};

}  // namespace Game
