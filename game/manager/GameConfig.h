/*
 * Describes the tuning values as records, one for each section of the JSON, and keeps one static
 * instance of each in GameConfig. In a record, PERSISTED lists the fields and MARKS pairs each
 * with its key in the JSON. Until ParseGlobalValues has run, numbers are 0, flags false and lists
 * empty, so it must come before any use of the values.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/services/persistence/BasePersistable.h"

// The game's tuning values: the resource "GameConfig", read once at the start.
namespace Game {

// What one deed earns; RewardValues holds one of these for each kind of deed.
struct Reward : Engine::BasePersistable {
    int Firebugs = 0, Experience = 0;
    // A new field has to be added here and in MARKS, under the same name as the member.
    PERSISTED(Reward, BasePersistable, Firebugs, Experience)
    static constexpr Engine::Persisted MARKS[] = {{"Firebugs", "firebugs"}, {"Experience", "experience"}};
};

struct RewardValues : Engine::BasePersistable {
    // Each is an object of its own in the JSON: "quiz": {"firebugs": 5, "experience": 10} makes
    // Quiz.Firebugs 5 and Quiz.Experience 10. The key of AccountRegistration is "accountRegister",
    // not the member's name.
    Reward AccountRegistration, BiblePrompt, Quest, DailyQuestion, Quiz, QuizRepeat, GenerousCitizen, VuvChapter, BiblePlayModule,
        ExtraQuizReward;
    PERSISTED(RewardValues, BasePersistable, AccountRegistration, BiblePrompt, Quest, DailyQuestion, Quiz, QuizRepeat, GenerousCitizen,
              VuvChapter, BiblePlayModule, ExtraQuizReward)
    static constexpr Engine::Persisted MARKS[] = {{"AccountRegistration", "accountRegister"},
                                                  {"BiblePrompt", "biblePrompt"},
                                                  {"Quest", "quest"},
                                                  {"DailyQuestion", "dailyQuestion"},
                                                  {"Quiz", "quiz"},
                                                  {"QuizRepeat", "quizRepeat"},
                                                  {"GenerousCitizen", "generousCitizen"},
                                                  {"VuvChapter", "vuvChapter"},
                                                  {"BiblePlayModule", "biblePlayModule"},
                                                  {"ExtraQuizReward", "extraQuizReward"}};
};

struct DefaultInventoryValues : Engine::BasePersistable {
    std::vector<std::string> Items;  // content that every player owns
    int Currency = 0;                // firebugs of a new player
    PERSISTED(DefaultInventoryValues, BasePersistable, Items, Currency)
    static constexpr Engine::Persisted MARKS[] = {{"Items", "items"}, {"Currency", "currency"}};
};

struct DefaultAudioValues : Engine::BasePersistable {
    // Both are false until the config is read, whatever it says.
    bool MusicEnabled = false, SFXEnabled = false;
    PERSISTED(DefaultAudioValues, BasePersistable, MusicEnabled, SFXEnabled)
    static constexpr Engine::Persisted MARKS[] = {{"MusicEnabled", "musicEnabled"}, {"SFXEnabled", "sfxEnabled"}};
};

// Of posts in the community.
struct VaZuridIVEValues : Engine::BasePersistable {
    // At 1.5 a picture 300 wide is 200 high. The 0 from before parsing must not be used as a
    // divisor.
    float CreationsAspectRatio = 0;    // width ÷ height of a post's picture
    float AudioRecordingDuration = 0;  // seconds at most
    int AudioFrequency = 0;            // samples a second
    PERSISTED(VaZuridIVEValues, BasePersistable, CreationsAspectRatio, AudioRecordingDuration, AudioFrequency)
    static constexpr Engine::Persisted MARKS[] = {{"CreationsAspectRatio", "creationsAspectRatio"},
                                                  {"AudioRecordingDuration", "audioRecordingDuration"},
                                                  {"AudioFrequency", "audioFrequency"}};
};

// The unit of each value is in its name, so code that uses them has to convert hours and minutes
// itself.
struct TimingValues : Engine::BasePersistable {
    // A float, so half an hour can be given as 0.5; the two cooldowns are whole numbers.
    float HoursForSpireToReachMaxDarkness = 0;
    int MinutesForGenerousCitizenCooldown = 0;
    // Its key is the shorter "hoursForQuestCooldown".
    int HoursForQuestCooldownInHours = 0;
    PERSISTED(TimingValues, BasePersistable, HoursForSpireToReachMaxDarkness, MinutesForGenerousCitizenCooldown,
              HoursForQuestCooldownInHours)
    static constexpr Engine::Persisted MARKS[] = {{"HoursForSpireToReachMaxDarkness", "hoursForSpireToReachMaxDarkness"},
                                                  {"MinutesForGenerousCitizenCooldown", "minutesForGenerousCitizensCooldown"},
                                                  {"HoursForQuestCooldownInHours", "hoursForQuestCooldown"}};
};

// Has only static members, so the values are shared by the whole program and no instance is
// needed.
struct GameConfig {
    // Without the extension: GetGlobalJson adds ".json".
    static constexpr const char* BUILD_CONFIG_FILEPATH = "GameConfig";

    // The members bear the names of their types, hence the Game:: before each type. Being inline,
    // they need no definition in a source file.
    inline static Game::RewardValues RewardValues;
    inline static Game::DefaultInventoryValues DefaultInventoryValues;
    inline static Game::DefaultAudioValues DefaultAudioValues;
    inline static Game::VaZuridIVEValues VaZuridIVEValues;
    inline static Game::TimingValues TimingValues;

    static std::string GetGlobalJson();  // the resource's text; throws when there is none
    static void ParseGlobalValues();     // throws when the resource is missing or damaged
};

}  // namespace Game
