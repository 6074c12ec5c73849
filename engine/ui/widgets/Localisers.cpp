/*
 * Fits an image and a text to the active language: the image gets a sprite whose path is built
 * from the language's name, the text gets bestFit if its language is listed.
 */
#include "engine/ui/widgets/Localisers.h"

#include "engine/services/localisation/Localisation.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Text.h"

namespace Engine {

REGISTER_COMPONENT(TextLocaliser)
REGISTER_COMPONENT(ImageLocaliser)
REGISTER_COMPONENT(LocalisedBestFit)

void ImageLocaliser::OnCreated() {
    std::string folder = imageBasePath;
    if (folder.ends_with('/')) folder.pop_back();
    if (folder.starts_with('/')) folder.erase(0, 1);
    const std::string name = imageName + "_" + LocalisationHelpers::LanguageName();
    // With the base path "/Menu/", the name "Title" and English this asks for
    // "Menu/Title_English:Title_English".
    if (auto sprite = Platform::Resources::Get().Load<Platform::Sprite>(folder + "/" + name + ":" + name)) imageToLocalise->Sprite = sprite;
}

void LocalisedBestFit::OnStart() {
    const auto fits = std::ranges::find(bestFitLanguages, Localisation::Get().ActiveLanguage);
    if (fits != bestFitLanguages.end()) Owner().Get<Platform::Text>()->bestFit = true;
}

}  // namespace Engine
