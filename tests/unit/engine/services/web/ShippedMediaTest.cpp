// What the game answers itself where no web service is set up.
#include "engine/services/config/Properties.h"
#include "engine/services/localisation/Localisation.h"
#include "engine/services/localisation/LocalisationUtils.h"
#include "engine/services/web/ShippedMedia.h"
#include "platform/core/JsonNode.h"
#include "platform/core/Utf8.h"
#include "platform/resources/Resources.h"
#include "support/Folders.h"
#include "support/TinyWorld.h"

using namespace Engine;

// Runs against the real assets of the game. Those are named before Runtime starts, and the
// language is set before the global values are parsed.
class ShippedMediaTest : public TinyWorld {
protected:
    ShippedMediaTest() {
        settings.Assets.emplace_back(TestsFolder() + "/../assets");
        Runtime();
        Localisation::Get().SetLanguage(Language::English);
        Properties::Get().ParseGlobalValues();
    }
    // Turns a missing answer into the word "nothing", so that it can be compared and printed like
    // any other.
    static std::string Answer(const std::string& url) { return ShippedMedia::Answer(url).value_or("nothing"); }
};

TEST_F(ShippedMediaTest, FilmsAreListedInTheLanguageOfTheGameWithFilesThatAreThere) {
    std::set<std::string> titles;
    for (const Language language :
         {Language::English, Language::Welsh, Language::Serbian, Language::Albanian, Language::BrazilianPortuguese}) {
        Localisation::Get().SetLanguage(language);
        // The language has changed, so the values are parsed again before the endpoint is read.
        Properties::Get().ParseGlobalValues();
        const std::string url = LocalisationUtils::FormatVideoURL(Properties::Get().Endpoints.Videos + "?after=0&per_page=512&");
        const Platform::JsonNode list = Platform::JsonNode::Parse(Answer(url));
        // An assertion, because front() is called on this list below and must not meet an empty
        // one.
        ASSERT_FALSE(list["videos"].Items().empty());
        EXPECT_FALSE(list["searchTerms"].Items().empty());
        for (const Platform::JsonNode& term : list["searchTerms"].Items()) {
            const auto isFound = [&](const Platform::JsonNode& film) {
                return Platform::Utf8::ToUpper(film["title"].Text()).find(Platform::Utf8::ToUpper(term.Text())) != std::string::npos;
            };
            // Every suggested search has to find at least one film by its title, ignoring case.
            EXPECT_TRUE(std::ranges::any_of(list["videos"].Items(), isFound)) << term.Text();
        }
        titles.insert(list["videos"].Items().front()["title"].Text());
        for (const Platform::JsonNode& film : list["videos"].Items()) {
            // The film's address is used as a path on the disk, while its cover has to be
            // requested through Answer.
            EXPECT_TRUE(std::filesystem::exists(film["videoUrl"].Text())) << film["id"].Text();
            EXPECT_NE(Answer(film["coverImage"].Text()), "nothing") << film["id"].Text();
            EXPECT_FALSE(film["description"].Text().empty());
        }
    }
    // The first title must differ in all five languages. If one of them fell back to the English
    // list, the set would hold only four.
    EXPECT_EQ(titles.size(), 5u);
}

TEST_F(ShippedMediaTest, WhatItLacksOnlyAServiceCanAnswer) {
    // The address ends in mp3, but "OggS" is how Ogg data begins: the answer goes by the shipped
    // sound, not by the ending asked for.
    EXPECT_TRUE(Answer("/game_audio/English/jesus_is_alive_main_text.mp3").starts_with("OggS"));
    EXPECT_EQ(Answer("/api/en/videos/lake?locale=en"), "{}");
    // A language without the recording, paths that climb out with "..", a bare folder, an unknown
    // call and empty paths all count as unanswered. The unknown film above differs: it gets an
    // empty object.
    for (const char* url : {"/game_audio/Welsh/jesus_is_alive_main_text.mp3", "/game_audio/../../Properties.mp3", "/assets/../README.md",
                            "/assets/", "/api/en/guests", "/", ""})
        EXPECT_EQ(Answer(url), "nothing") << url;
}
