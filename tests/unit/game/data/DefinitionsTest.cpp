#include "game/data/definitions/ContentTasks.h"
#include "support/PlayedGame.h"

using namespace Game;
using Platform::JsonNode;

class Definitions : public PlayedGame {};

TEST_F(Definitions, TheWholeContentLoadsAndFitsTogether) {
    Start();
    const GameDefinitions& all = *manager->GameDefinitions;
    const VUVDefinition& story = **all.BPMs.Find("jesus_and_the_fishermen_vuv");
    ASSERT_EQ(story.OrderedChapter.size(), 2u);
    EXPECT_EQ(story.OrderedChapter[0]->Id(), "vuv_jesus_and_the_fishermen_area1");
    EXPECT_EQ(story.OrderedChapter[0]->Music.StringID, "Audio/Music/LakeOfGalilee");
    EXPECT_EQ(story.OrderedChapter[0]->ParentDefinition, &story);
    EXPECT_EQ(story.Name.Value(), "Jesus and the Fishermen");

    // Twelve kinds, in a fixed order, also those without content.
    std::string kinds;
    for (const auto& [kind, items] : all.VornContentByType) kinds += kind + " ";
    EXPECT_EQ(kinds,
              "Vuv Quiz Sticker PrayerPhrase BibleStory Video Prompt DailyQuestion DezodLevel CustomiseHairColour CustomiseClothingColour "
              "PlayerInventoryItem ");
    EXPECT_TRUE(all.VornContentByType.Find("Video")->empty());
    EXPECT_TRUE(all.VornContent.Contains("sticker_fish"));
    EXPECT_FALSE(all.VornContent.Contains("lake_stickers")) << "a pack stands among the content, where only its stickers belong";

    const BibleStoryDefinition& bible = **all.BibleStories.Find("jesus_and_the_fishermen_main_text");
    EXPECT_TRUE(bible.StoryData) << "no pages";
    EXPECT_FALSE(bible.PromptContentList.empty());
    EXPECT_FALSE(all.Timeline.empty());
    EXPECT_EQ(all.HairCustomisation.size(), 10u);
    EXPECT_EQ(all.ClothingCustomisation.size(), 11u);

    const RankDefinition& first = *all.RankDefinitions.front();
    EXPECT_EQ(first.NextRank->RequiredXP, 100);
    EXPECT_EQ(all.RankDefinitions.back()->RequiredXP, 1000);
    EXPECT_EQ(all.RankDefinitions.back()->NextRank, nullptr);
    EXPECT_EQ(manager->CommerceManager->GetProductByID("AnimalFeed")->Type, "PlayerInventoryItem");
}

TEST_F(Definitions, ABrokenFileEndsTheStartWithItsName) {
    Write("WorldDefinition/VUV/jesus_and_the_fishermen_vuv_Config.json", R"({"chapters": [], "difficulty": "hard"})");
    manager->Owner().SetActive(true);
    for (int i = 0; i < 600 && manager->faults.empty(); ++i) Frames(1);
    ASSERT_FALSE(manager->faults.empty());
    EXPECT_NE(manager->faults[0].find("jesus_and_the_fishermen_vuv_Config: \"hard\" is no difficulty"), std::string::npos)
        << manager->faults[0];
    TakeFaults();
}

TEST(ContentList, JoinsPrefixesOnTheWayDown) {
    const JsonNode list =
        JsonNode::Parse(R"({"Path": "VUV/", "Items": ["a", {"Path": "extra/", "Items": ["b"]}, {"Items": ["lost"]}, "c"]})");
    EXPECT_EQ(ParseContentListTask::Parse(list), (std::vector<std::string>{"VUV/a", "VUV/extra/b", "VUV/c"}));
}

TEST_F(Definitions, QuestionsKnowTheirRightAnswerHoweverTheyAreShuffled) {
    FactualQuizDefinition facts("quiz", "path");
    facts.ParseConfig(JsonNode::Parse(R"({"QuestionCount": 40})"));
    ASSERT_EQ(facts.Questions.size(), 40u);
    std::set<int> places;
    for (std::size_t i = 0; i < facts.Questions.size(); ++i) {
        const Question& question = facts.Questions[i];
        EXPECT_EQ(question.Answers.at(question.CorrectAnswerIndex).Text, "Question_" + std::to_string(i + 1) + "_Answer_1");
        places.insert(question.CorrectAnswerIndex);
    }
    EXPECT_EQ(places.size(), 4u);

    // Answer n speaks for trait n.
    ProfilingQuizDefinition profiling("quiz", "path");
    profiling.ParseConfig(JsonNode::Parse(R"({"QuestionCount": 5})"));
    for (const Question& question : profiling.Questions)
        for (int i = 0; i < 4; ++i) EXPECT_TRUE(question.Answers[i].Text.ends_with("_Answer_" + std::to_string(i + 1)));
}
