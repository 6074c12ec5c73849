#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

class GameManager;

struct ContentNavigaionArgs : Engine::Args {
    explicit ContentNavigaionArgs(std::string content) : Content(std::move(content)) {}
    std::string Content;  // the area's key
};

class ContentNavigationElements : public Platform::Component {
public:
    // Who speaks for an area, and the button that leads into it.
    struct AreaImages {
        Platform::Ref<Platform::Image> npcCharacter;
        Platform::Ref<Platform::Button> startButton;
        std::string areaID;
        bool leftSide = false;

        void SetActive(bool activeFlag, Platform::Callback<void()> playButtonCallback = {});
        void OverridePlayAction(Platform::Callback<void()> overrideFunction);
        BOOST_DESCRIBE_CLASS(AreaImages, (), (npcCharacter, startButton, areaID, leftSide), (), ())
    };
    Platform::Ref<Platform::Button> CloseButton, titleCloseButton;
    Platform::Ref<Platform::Button> visitButton;  // to the people round the Spire
    Platform::Ref<Engine::LocalisedText> descriptionText, localisedTitle;
    std::vector<AreaImages> mapAreaImages;  // one for each area
    Platform::Ref<Platform::Object> leftSpeechTail, rightSpeechTail;
    COMPONENT(ContentNavigationElements, Platform::Component, CloseButton, titleCloseButton, visitButton, descriptionText, localisedTitle,
              mapAreaImages, leftSpeechTail, rightSpeechTail)
};

// Opens when the map's camera has reached an area: somebody tells what there is to do, and Play leads there.
class ContentNavigationController : public Engine::Screen<ContentNavigationElements, ContentNavigaionArgs> {
public:
    static constexpr Engine::NamedEvent REGISTER{"Register"};
    static constexpr Engine::NamedEvent RECRUIT{"Recruit"};

    ContentNavigationController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<> OnContentFinished;  // closed, and the player stays on the map

    // Into the area. Where it isn't open yet, the player stays.
    void PlayContent();
    void Deactivate() override;

private:
    void ActivateUI() override;
    void RefreshUI();
    std::string GetLocalistationID(bool title) const;
    bool IsLocked() const;  // the firebugs sleep until a story has been finished
    void CloseContent();
    bool LeaveMap();
    GameManager& Game() const;

    ContentNavigationElements::AreaImages* selectedArea = nullptr;
};

}  // namespace Game
