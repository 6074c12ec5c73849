/*
 * Scene components that hold the data of a district's special places, with next to no logic of
 * their own. Controllers find them in the scene, fill in content or quests while the game runs,
 * and attach the click handlers to their buttons. The exception is the object that leads to a
 * district, which sends its own event when tapped.
 */
#pragma once

#include "engine/framework/world/InteractiveObject.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/data/quests/Quest.h"
#include "platform/render/Texture.h"
#include "platform/screen/Button.h"

// What can stand in a district's scene beside its citizens.
namespace Game {

// Somebody who offers content that the player lacks.
class ContentPoint : public Platform::Component {
public:
    std::string NPCName;
    std::shared_ptr<Platform::Sprite> NPC, Background, rewardIcon;
    Platform::Ref<Platform::Button> ContentGiverButton;
    std::string ObjectiveLocalisationID, DialogueLocalisationID;
    // What is still on offer. AssignContent replaces the whole list, and an empty one hides the
    // button.
    std::vector<std::string> ContentIds;

    void AssignContent(std::vector<std::string> contentIds) { ContentIds = std::move(contentIds); }
    COMPONENT(ContentPoint, Component, NPCName, NPC, Background, rewardIcon, ContentGiverButton, ObjectiveLocalisationID,
              DialogueLocalisationID, ContentIds)
};

// Somebody with a quest.
class QuestPoint : public Platform::Component {
public:
    std::string NPCName;
    std::shared_ptr<Platform::Sprite> NPC, Background;
    Platform::Ref<Platform::Button> QuestMarker;
    // Null while the point has no quest. It is set while the game runs and is not among the fields
    // listed in COMPONENT below.
    std::shared_ptr<Game::Quest> Quest;

    void SetQuest(std::shared_ptr<Game::Quest> quest) { Quest = std::move(quest); }
    COMPONENT(QuestPoint, Component, NPCName, NPC, Background, QuestMarker)
};

// Where the quests of a district are given.
class QuestPointsHolder : public Platform::Component {
public:
    std::vector<Platform::Ref<QuestPoint>> mainPoints, sidePoints;

    // Any type other than MAIN yields the side points, so an unknown type is not noticed here.
    const std::vector<Platform::Ref<QuestPoint>>& QuestPoints(const std::string& questType) const {
        return questType == ContentDefines::QuestType::MAIN ? mainPoints : sidePoints;
    }
    // A new list, main points first. Changing it leaves the holder as it was, but its references
    // lead to the same points.
    std::vector<Platform::Ref<QuestPoint>> AllQuestPoints() const {
        auto all = mainPoints;
        all.insert(all.end(), sidePoints.begin(), sidePoints.end());
        return all;
    }
    COMPONENT(QuestPointsHolder, Component, mainPoints, sidePoints)
};

// Leads to a district: a tap tells which.
class DistrictInteractiveObject : public Engine::InteractiveObject {
public:
    std::string districtID;

    // The event's name comes from the object's own eventName, so a listener must use that same
    // name and expect a string.
    void OnClick() override { BubbleEventUp(Engine::NamedEvent<std::string>(eventName), districtID); }
    COMPONENT(DistrictInteractiveObject, InteractiveObject, districtID)
};

}  // namespace Game
