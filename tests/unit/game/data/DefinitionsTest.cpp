/*
 * Loads the game's content definitions from JSON and checks that the shipped files fit together,
 * that a wrong file is reported by its name, and that lenient reading carries on without the
 * value. Tests of whole files write a changed copy into the test's own assets folder, where it
 * hides the shipped one until it is removed; Load() then reads everything again through the task
 * chains. Smaller tests hand a piece of JSON straight to one parser. ContentJson::IsStrict is
 * shared by all readers, so a test that clears it has to set it back.
 */
#include "game/characters/CharacterPackages.h"
#include "game/data/definitions/ContentJson.h"
#include "game/data/definitions/ParseTasks.h"
#include "platform/resources/Resources.h"
#include "platform/resources/TextAsset.h"
#include "support/PlayedGame.h"

using namespace Game;
using Platform::JsonNode;

class Definitions : public PlayedGame {
protected:
    // Reads everything anew. What went wrong; empty when all is well.
    std::string Load() {
        // Loaded objects are dropped first. Otherwise the tasks below could be served from memory
        // and never see the file a test has just written.
        manager->AssetDatabase->ClearLoadedObjects();
        Platform::Resources::Get().ReleaseUnused();
        Frames(1);
        GameDefinitions all;
        std::string fault;
        // Runs one chain and steps frames until it reports success or a fault, whether that
        // happens inside Execute or some frames later. After a first fault the following chains
        // aren't started, so the text returned is that of the first one.
        const auto run = [&](const Engine::TaskPointer& tasks) {
            bool done = !fault.empty();
            if (!done) tasks->Execute([&] { done = true; }, [&] { fault = dynamic_cast<Engine::TaskChain&>(*tasks).FaultTrace; });
            for (int i = 0; i < 600 && !done && fault.empty(); ++i) Frames(1);
        };
        run(all.GetLoadStaticContentTasks());
        run(all.GetLoadContentItemsTasks());
        // The phrases have their own configuration tasks, which can be asked for only once the
        // content items above have filled the list.
        for (const auto& [id, phrases] : all.PrayerPhrases) run(phrases->GetLoadConfigTask());
        if (!fault.empty()) TakeFaults();  // the log tells it, too
        return fault;
    }
};

// The same with another name for that key, wherever it stands; without a name the key is left out.
static JsonNode Renamed(const JsonNode& node, const std::string& key, const std::string& name) {
    // Goes through lists and objects at every depth. Renaming "a" to "b" turns {"a": {"a": 1}}
    // into {"b": {"b": 1}}; with an empty name, {"a": 1, "c": 2} becomes {"c": 2}, and whatever
    // stood below "a" goes with it.
    if (node.IsArray()) {
        JsonNode items = JsonNode::Array();
        for (const JsonNode& item : node.Items()) items.Add(Renamed(item, key, name));
        return items;
    }
    if (!node.IsObject()) return node;
    JsonNode members = JsonNode::Object();
    for (const auto& [written, value] : node.Members())
        if (written != key || !name.empty()) members.Set(written == key ? name : written, Renamed(value, key, name));
    return members;
}

TEST_F(Definitions, TheWholeContentLoadsAndFitsTogether) {
    Start();
    const GameDefinitions& all = *manager->GameDefinitions;
    // Find gives a pointer to the stored pointer, hence the two stars.
    const VUVDefinition& story = **all.BPMs.Find("jesus_and_the_fishermen_vuv");
    ASSERT_FALSE(story.OrderedChapter.empty());
    EXPECT_EQ(story.OrderedChapter[0]->Id(), "vuv_jesus_and_the_fishermen_area1");
    EXPECT_TRUE(story.OrderedChapter[0]->Music.StringID.starts_with("Audio/Music/"));
    // The chapter must point back to this very story, not to a copy, so the addresses are
    // compared.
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
    EXPECT_FALSE(all.HairCustomisation.empty());
    EXPECT_FALSE(all.ClothingCustomisation.empty());

    // Ranks form a chain through NextRank: the second needs more than nothing, the last needs more
    // than the second, and the last has no successor.
    const RankDefinition& first = *all.RankDefinitions.front();
    EXPECT_GT(first.NextRank->RequiredXP, 0);
    EXPECT_GT(all.RankDefinitions.back()->RequiredXP, first.NextRank->RequiredXP);
    EXPECT_EQ(all.RankDefinitions.back()->NextRank, nullptr);
    EXPECT_EQ(manager->CommerceManager->GetProductByID("AnimalFeed")->Type, "PlayerInventoryItem");
}

TEST_F(Definitions, ABrokenFileEndsTheStartWithItsName) {
    // The difficulty is wrong only in its small letter: "Hard" is accepted, "hard" isn't. The file
    // is written before the game starts, so the very first load meets it.
    Write("WorldDefinition/VUV/jesus_and_the_fishermen_vuv_Config.json", R"({"chapters": [], "thumbnail": "", "difficulty": "hard"})");
    // The manager is woken by hand and frames run until it notes a fault, since this start isn't
    // meant to succeed.
    manager->Owner().SetActive(true);
    for (int i = 0; i < 600 && manager->faults.empty(); ++i) Frames(1);
    ASSERT_FALSE(manager->faults.empty());
    EXPECT_NE(manager->faults[0].find("jesus_and_the_fishermen_vuv_Config: difficulty: \"hard\" is no VuvDifficulty"), std::string::npos)
        << manager->faults[0];
    TakeFaults();
}

TEST_F(Definitions, AMisspelledKeyIsAnErrorAndSoIsAMissingOne) {
    struct Case {
        const char *File, *Key;
        // An optional key may be left out without complaint, but misspelling it is an error all
        // the same.
        bool Optional = false;
    };
    Start();
    // The untouched content must load without fault first, so that any fault below comes from the
    // one key that was changed.
    EXPECT_EQ(Load(), "");
    for (const Case& tried : {Case{"WorldDefinition/VUV/tutorial_vuv_Config", "experienceReward", true},
                              Case{"WorldDefinition/VUV/tutorial_vuv_Config", "requiredCount"},
                              Case{"WorldDefinition/VUV/jesus_and_the_fishermen_vuv_Config", "rewards", true},
                              Case{"WorldDefinition/VUVList", "Items", true},
                              Case{"WorldDefinition/Cities", "Path"},
                              Case{"WorldDefinition/Cities/Olvane", "ID"},
                              Case{"WorldDefinition/Districts/TheSpire", "MaxActiveCitizens"},
                              Case{"WorldDefinition/Districts/TheSpire", "MinDarkness"},
                              Case{"WorldDefinition/InventoryProductDefinitions", "Price"},
                              Case{"WorldDefinition/InventoryProductDefinitions", "AbilityItem", true},
                              Case{"WorldDefinition/ColorCustomisationConfig", "Colors"},
                              Case{"WorldDefinition/LoadingFactoidsList", "count", true},
                              Case{"WorldDefinition/rank_curve_definition", "endValue"},
                              Case{"WorldDefinition/revivur_shop_definition", "itemsForSale"},
                              Case{"WorldDefinition/StickerCatalogue", "SpriteSheets"},
                              Case{"WorldDefinition/HUB/Stickers/joy_stickers_Config", "StickerScalar", true},
                              Case{"WorldDefinition/HUB/Phrases/prayer_phrases_Config", "FontFilepath"},
                              Case{"WorldDefinition/All_Factual_Quiz_List", "QuestionCount", true},
                              Case{"WorldDefinition/All_Profiling_Quiz_List", "QuestionCount", true},
                              Case{"WorldDefinition/All_Prompt_Config", "TargetContentID", true},
                              Case{"WorldDefinition/TimelineEventList", "chronology"},
                              Case{"WorldDefinition/BibleStoryPagingData/BibleStoryPagingData_English", "AudioStartTime"},
                              Case{"Dezod/Definitions/DezodLevelList", "Items"}}) {
        SCOPED_TRACE(std::string(tried.File) + ", " + tried.Key);
        // One letter more makes the wrong name, such as "counts" for "count", so the complaint can
        // be looked for word by word.
        const std::string path = tried.File + std::string(".json"), misspelled = tried.Key + std::string("s");
        // The shipped text is read before the changed copy is written. From then on the same path
        // leads to the copy.
        const JsonNode shipped = JsonNode::Parse(*Platform::Resources::Get().ReadBytes(path));
        // The fault has to name the file as well as the key, as that is all a writer of content
        // has to go by.
        const auto expectFault = [&](const std::string& complaint) {
            const std::string fault = Load();
            EXPECT_NE(fault.find(std::string(tried.File) + ": "), std::string::npos) << fault;
            EXPECT_NE(fault.find(complaint), std::string::npos) << fault;
        };
        Write(path, Renamed(shipped, tried.Key, misspelled).ToText());
        expectFault("\"" + misspelled + "\" is unknown");
        Write(path, Renamed(shipped, tried.Key, "").ToText());
        if (tried.Optional)
            EXPECT_EQ(Load(), "");
        else
            expectFault("there is no \"" + std::string(tried.Key) + "\"");
        // Without this the copy would go on hiding the shipped file, and the next cases would fail
        // over this key instead of their own.
        std::filesystem::remove(folder / "assets" / path);
    }
}

// Players get a game that lacks one value, not none.
TEST_F(Definitions, AMissingOrUnknownKeyKeepsNobodyFromPlaying) {
    struct Case {
        const char *File, *Key;
    };
    Start();
    // From here on a wrong key is noted in the log but no longer ends the load.
    ContentJson::IsStrict = false;
    for (const Case& tried :
         {Case{"WorldDefinition/BibleStoryPagingData/BibleStoryPagingData_English", "AudioStartTime"},
          Case{"WorldDefinition/BibleStoryPagingData/BibleStoryPagingData_English", "Pages"},
          Case{"WorldDefinition/VUV/tutorial_vuv_Config", "requiredCount"}, Case{"WorldDefinition/InventoryProductDefinitions", "Price"}}) {
        const std::string path = tried.File + std::string(".json");
        const JsonNode shipped = JsonNode::Parse(*Platform::Resources::Get().ReadBytes(path));
        // One renaming tests two things at once: the right key is missing and an unknown one is
        // there.
        Write(path, Renamed(shipped, tried.Key, "misspelled").ToText());
        EXPECT_EQ(Load(), "") << tried.File << ", " << tried.Key;
        EXPECT_FALSE(TakeFaults().empty()) << tried.Key << ": the log doesn't tell it";
        std::filesystem::remove(folder / "assets" / path);
    }
    // The switch is static, so tests that run later in this process would read leniently if it
    // stayed off.
    ContentJson::IsStrict = true;
}

// Every default is 7, which tells three outcomes apart: a member that was never touched keeps it,
// one that was read wrongly loses it, and one that was read well has the file's value. The Boost
// description lists the members by name for the reader.
struct Tried {
    int number = 7;
    std::vector<int> list = {7};
    std::string text = "7", words = "7";
    BOOST_DESCRIBE_CLASS(Tried, (), (number, list, text, words), (), ())
};

TEST(ContentJsonTest, AMisshapenValueKeepsNobodyFromPlaying) {
    // Three values have the wrong shape: a word for a number, a word for a list and a list for a
    // word. The fourth is null, which counts as absent.
    const JsonNode file = JsonNode::Parse(R"({"number": "many", "list": "none", "text": null, "words": ["many"]})");
    ContentJson::IsStrict = true;
    EXPECT_THROW(ContentJson::Read<Tried>(file), std::runtime_error);
    ContentJson::IsStrict = false;
    const auto read = ContentJson::Read<Tried>(file);
    // A misshapen value ends up as zero or empty, not as the default 7. Only the null below keeps
    // its default.
    EXPECT_EQ(read.number, 0);
    EXPECT_TRUE(read.list.empty());
    EXPECT_EQ(read.text, "7") << "null is missing";
    EXPECT_EQ(read.words, "");
    ContentJson::IsStrict = true;
}

TEST(StoryLevel, AChapterNeedsLittleMoreThanItsScene) {
    const auto config = [](const std::string& chapters) {
        return JsonNode::Parse(R"({"thumbnail": "card", "difficulty": "Hard", "chapters": [)" + chapters + "]}");
    };
    const std::string chapter = R"({"sceneName": "meadow", "thumbnail": "card"})";
    VUVDefinition story("story", "path");
    // Reading the same configuration again must replace the chapters and not add to them, so one
    // chapter remains after two reads.
    for (int reads = 0; reads < 2; ++reads) story.ParseConfig(config(chapter));
    ASSERT_EQ(story.OrderedChapter.size(), 1u);
    const VUVChapterDefinition& meadow = *story.OrderedChapter[0];
    // With no music named, just the folder prefix is left.
    EXPECT_EQ(meadow.Music.StringID, "Audio/Music/");
    EXPECT_TRUE(meadow.Orbs.empty());
    EXPECT_EQ(meadow.ExperienceReward + meadow.Objective.requiredCount, 0);
    // Two chapters with the same scene in one story are refused.
    EXPECT_THROW(story.ParseConfig(config(chapter + ", " + chapter)), std::runtime_error);
}

TEST(CharacterList, RefusesWhatItDoesNotKnow) {
    using Game::Home::CharacterPackage;
    const auto read = [](const char* text) { return CharacterPackage::LoadDef(JsonNode::Parse(text)); };
    // The id is put together from character, part and item: "A", "hair" and "C" give "A#hair#C".
    EXPECT_EQ(read(R"({"character_id": "A", "asset_id": "b", "customisation": {"hair": ["C"]}})").BodyParts.Find("hair")->at(0).ID(),
              "A#hair#C");
    // The key is spelt with an s; with a z it is unknown. The line after leaves out "asset_id",
    // which is required.
    EXPECT_THROW(read(R"({"character_id": "A", "asset_id": "b", "customization": {"hair": ["C"]}})"), std::runtime_error);
    EXPECT_THROW(read(R"({"character_id": "A", "customisation": {}})"), std::runtime_error);
}

TEST(ContentList, JoinsPrefixesOnTheWayDown) {
    const JsonNode list =
        JsonNode::Parse(R"({"Path": "VUV/", "Items": ["a", {"Path": "extra/", "Items": ["b"]}, {"Items": ["lost"]}, "c"]})");
    // Prefixes add up on the way down, so "b" becomes "VUV/" + "extra/" + "b". A nested list
    // without a "Path" is dropped with its items, and the others keep their order.
    EXPECT_EQ(ParseContentListTask::Parse(list), (std::vector<std::string>{"VUV/a", "VUV/extra/b", "VUV/c"}));
}

TEST(DistrictDefinitionTest, KnowsWhatPeopleWithQuestsSay) {
    DistrictDefinition district("Harbour", {});
    // The asset is given its text by hand, so LoadDistrict can read the district without any file
    // or running game.
    district.DescriptorAsset = std::make_shared<Engine::Asset>();
    district.DescriptorAsset->SetLoadedObj(
        std::make_shared<Platform::TextAsset>(R"({ "Scene": "Harbour", "Name": "", "Description": "", "MaxActiveCitizens": 0, "Friends": 0,
        "MainQuestsCount": 1, "SideQuestsCount": 0, "GenerousCitizensAmount": 0,
        "QuestInfo": { "Anna": [{ "introDialog": "ask", "successfulDialog": "thanks" }, { "failDialog": "again" }], "Ben": [] } })"));
    district.LoadDistrict();
    EXPECT_TRUE(district.QuestInfo.Contains("Ben")) << "who has nothing to say is known all the same";
    const auto& anna = *district.QuestInfo.Find("Anna");
    ASSERT_EQ(anna.size(), 2u);
    // Four fields are checked in one text: the name, "ask" and "thanks". The missing "failDialog"
    // adds nothing, so it must be empty.
    EXPECT_EQ(anna[0].Name + anna[0].IntroDialog + anna[0].SuccessfulDialog + anna[0].failDialog, "Annaaskthanks");
    EXPECT_EQ(anna[1].failDialog, "again");
}

TEST_F(Definitions, AStoryWithoutTheNameOfARecordingHasNone) {
    // The localised entry holds a title and nothing about a recording, so asking for audio must
    // answer no instead of failing.
    Engine::Localisation::Get().AddLocalisedData(Engine::Language::English, "Title", "A story", "Stories/Silent_Content");
    TimelineEvent event;
    event.Definition = std::make_shared<BibleStoryDefinition>("Silent", "Stories/Silent");
    EXPECT_FALSE(event.HasAudio());
    TakeFaults();
}

TEST_F(Definitions, QuestionsKnowTheirRightAnswerHoweverTheyAreShuffled) {
    FactualQuizDefinition facts("quiz", "path");
    facts.ParseConfig(JsonNode::Parse(R"({"QuestionCount": 40})"));
    ASSERT_EQ(facts.Questions.size(), 40u);
    // Collects the places at which the right answer turns up. If all four are equally likely, 40
    // questions miss one of them only about once in 25,000 runs, since 4 * 0.75^40 is about
    // 0.00004.
    std::set<int> places;
    for (std::size_t i = 0; i < facts.Questions.size(); ++i) {
        const Question& question = facts.Questions[i];
        // The right answer is the one whose key ends in 1, wherever the shuffle has put it. The
        // questions themselves stay in order and count from 1.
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
