/*
 * Exercises the lookup of translated texts and the parts that display them: labels, pictures, font
 * fitting, stored ids, addresses and the log of missing lines. The tests work on one shared
 * Localisation object, which the fixture empties around each of them. Texts are registered first,
 * then a language is chosen where the one in force won't do, and then the result is read. Tests
 * that need files write them into the fixture's folder before they call Runtime.
 */
#include "engine/services/localisation/Localisation.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "engine/services/localisation/LocalisationUtils.h"
#include "platform/core/Files.h"
#include "platform/render/PictureFile.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Image.h"
#include "support/TinyWorld.h"

using namespace Engine;

namespace {

class LocalisationTest : public TinyWorld {
protected:
    // The texts live in one object for the whole program, so they are cleared at both ends.
    // Entries such as "count" would otherwise reach the next test.
    LocalisationTest() { texts.Clear(); }
    ~LocalisationTest() override { texts.Clear(); }
    Localisation& texts = Localisation::Get();
};

}  // namespace

TEST_F(LocalisationTest, WhatALanguageLacksComesInEnglish) {
    // An empty text and the marker "NO_TRANSLATION" both count as lacking, so "no" and "later"
    // give the English text while "yes" stays Welsh. No language is set here: the expectations
    // rest on Welsh being in force.
    for (const auto& [id, welsh] : {std::pair{"yes", "Ie"}, {"no", ""}, {"later", "NO_TRANSLATION"}}) {
        texts.AddLocalisedData(Language::English, id, std::string("English ") + id, "Main");
        texts.AddLocalisedData(Language::Welsh, id, welsh, "Main");
    }
    EXPECT_EQ(texts.GetTranslation("yes"), "Ie");
    EXPECT_EQ(texts.GetTranslation("no"), "English no");
    EXPECT_EQ(texts.GetTranslation("later", "Main"), "English later");
    // An unknown group is answered with a message and no fault, whereas an unknown id in a known
    // place also reports one.
    EXPECT_EQ(texts.GetTranslation("yes", "Nowhere"), "no localisation group found.");
    EXPECT_TRUE(TakeFaults().empty());
    EXPECT_EQ(texts.GetTranslation("never"), "Invalid Localisation ID");
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(LocalisationTest, ResourcesKeepTheFirstTextAndNameTheirLanguages) {
    // The second "Name" must not replace the first, and the entry without an id must not disturb
    // the others.
    Write("Stories/One_Descriptor.json", R"([{"localisationid": "Name", "english": "First", "welsh": "Cyntaf", "WELSH": "x"},
        {"localisationid": "Name", "English": "Second"}, {"English": "nobody"}])");
    Runtime();
    texts.AddLocalisedData("Stories/One_Descriptor", "Stories/One_Descriptor");
    LocalisedString name("Stories/One_Descriptor", "Name");
    EXPECT_EQ(name.Value(), "Cyntaf");
    texts.SetLanguage(Language::English);
    EXPECT_EQ(name.Value(), "First");
    // The file has no Serbian at all, and that yields a message instead of the English text.
    texts.SetLanguage(Language::Serbian);
    EXPECT_EQ(name.Value(), "Invalid Language request");
    EXPECT_TRUE(texts.HasLocalisationGroupData());
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(LocalisationTest, LabelsFollowTheirIdGroupAndValues) {
    texts.AddLocalisedData(Language::Welsh, "count", "{0} / {1}", "Main");
    Runtime();
    auto& label = Platform::Object::Make("Label").Add<LocalisedText>();
    label.text = "as authored";
    // Values given before there is an id leave the authored text alone. Once the id is set, the
    // single 5 is too few for two placeholders, so the pattern shows unfilled.
    label.SetFormatValues({5});
    EXPECT_EQ(label.text, "as authored");
    label.SetLocalisedTextID("count");
    EXPECT_EQ(label.text, "{0} / {1}");
    label.SetFormatValues({2, 3});
    EXPECT_EQ(label.text, "2 / 3");
    // Localising through a query shows the bare pattern again, although 2 and 3 were set just
    // before.
    LocalisationUtils::LocaliseTextElement(label, LocalisationLookupQuery("count"));
    EXPECT_EQ(label.text, "{0} / {1}");
}

TEST_F(LocalisationTest, PicturesAndSizesFollowTheLanguage) {
    Write("Signs/hello_Welsh.png", Platform::EncodePng({2, 1, std::vector<std::uint8_t>(8)}));
    Write("Sign.template", R"({ "name": "Sign", "rect": {}, "components": ["Image", { "type": "ImageLocaliser", "imageToLocalise": "#Sign",
        "imageBasePath": "/Signs/", "imageName": "hello" }], "children": [{ "name": "Words", "rect": {}, "components": ["Text",
        { "type": "LocalisedBestFit", "bestFitLanguages": ["Welsh", "Albanian"] }] }] })");
    Runtime();
    // Only Welsh has a picture file and a place among the best-fit languages, so Serbian must give
    // neither sprite nor best fit.
    for (const Language language : {Language::Welsh, Language::Serbian}) {
        texts.SetLanguage(language);
        const Platform::Object& sign = Platform::Resources::Get().Load<Platform::Template>("Sign")->Instantiate();
        Frames(1);
        EXPECT_EQ(sign.Get<Platform::Image>()->Sprite != nullptr, language == Language::Welsh);
        EXPECT_EQ(sign.GetBelow<Platform::Text>()->bestFit, language == Language::Welsh);
    }
}

TEST_F(LocalisationTest, TheLogKeepsEachLineOnce) {
    const auto before = std::filesystem::current_path();
    // The log goes to the working directory, so that is moved to the test's folder and put back
    // before anything is checked.
    std::filesystem::current_path(folder);
    for (const char* line : {"one is missing", "two is missing", "one is missing"}) LocalisationHelpers::WriteToLocalisationLogFile(line);
    LocalisationHelpers::SaveLocalisationLog();
    std::filesystem::current_path(before);
    EXPECT_EQ(Platform::Files::Read(folder / "localisation_log.txt"), "one is missing\ntwo is missing\n\n");
}

TEST_F(LocalisationTest, StoredIdsAndAddresses) {
    using namespace LocalisationHelpers;
    EXPECT_EQ(GetIdString(42, "Talk"), "locId_Talk_0042");
    texts.AddLocalisedData(Language::Welsh, "locId_Talk_0042", "Helo", "Stories/One");
    EXPECT_EQ(GetTranslationFromStoredText("locId_Talk_0042,Stories/One"), "Helo");
    // A comma alone doesn't make a stored id: this text has one, too, and comes back whole.
    EXPECT_EQ(GetTranslationFromStoredText("Hello, friend"), "Hello, friend");
    EXPECT_EQ(LocalisationUtils::FormatVideoURL("http://a/sr/b"), "http://a/sr/b?locale=cy");
    texts.SetLanguage(Language::Serbian);
    // For Serbian the "/sr/" in the path turns into "/en/" and the locale is "en", while the audio
    // path below keeps the Serbian folder.
    EXPECT_EQ(LocalisationUtils::FormatVideoURL("http://a/sr/b"), "http://a/en/b?locale=en");
    EXPECT_EQ(GetLocalisedAudioPath("Audio/X/", "line"), "Audio/X/Serbian/line");
}
