#pragma once

#include <string>
#include <vector>

#include "engine/services/localisation/Language.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Image.h"

// What of a screen depends on the language, besides its labels: see LocalisedText. All look once, when the screen is made or shown.
namespace Engine {

// Words for a label that stands elsewhere.
class TextLocaliser : public Platform::Component, public LocalisedWords {
public:
    Platform::Ref<Platform::Text> textToLocalise;

    void OnCreated() override { RefreshText(); }
    COMPONENT(TextLocaliser, Platform::Component, localisedTextID, localisationGroup, textToLocalise)

private:
    void ShowWords(std::string words) override { textToLocalise->text = std::move(words); }
};

// Shows the picture imageBasePath/imageName_English, or that of another language. Where there is none, the image keeps its own.
class ImageLocaliser : public Platform::Component {
public:
    Platform::Ref<Platform::Image> imageToLocalise;
    std::string imageName, imageBasePath;

    void OnCreated() override;
    COMPONENT(ImageLocaliser, Platform::Component, imageToLocalise, imageName, imageBasePath)
};

// Lets the text beside it fit its room in languages that need more words.
class LocalisedBestFit : public Platform::Component {
public:
    std::vector<Language> bestFitLanguages;

    void OnStart() override;
    COMPONENT(LocalisedBestFit, Platform::Component, bestFitLanguages)
};

}  // namespace Engine
