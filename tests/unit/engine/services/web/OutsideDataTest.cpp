// What comes from servers, from other players and from damaged disks may hold anything.
#include "engine/services/web/ContactTasks.h"
#include "game/data/profile/PrayerDef.h"
#include "platform/core/Files.h"
#include "platform/core/Utf8.h"
#include "platform/render/PictureFile.h"
#include "platform/sound/SoundClip.h"
#include "support/Damage.h"
#include "support/Folders.h"
#include "support/PlayedGame.h"

using namespace Engine;
using Platform::JsonNode;

// Feeds valid samples, then damaged copies of them, to the code that reads outside data. A test
// passes if every copy is either read or refused by a standard exception, within two seconds.
class OutsideData : public PlayedGame {
protected:
    // Reads damaged copies for a second or so. Reading may refuse them, and nothing else.
    template <class Read>
    void ReadDamaged(const std::string& whole, Read read) {
        // Read outside the try, so a sample that is itself refused fails the test instead of
        // making every damaged copy look properly refused.
        read(whole);
        // Time limits the loop, not a count, so a faster machine tries more copies.
        const auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(700);
        while (std::chrono::steady_clock::now() < end) {
            const std::string damaged = damage(whole);
            const auto start = std::chrono::steady_clock::now();
            try {
                read(damaged);
            } catch (const std::exception&) {
            }
            const std::chrono::duration<double> taken = std::chrono::steady_clock::now() - start;
            ASSERT_LT(taken.count(), 2) << damaged.substr(0, 500);
        }
    }

    std::vector<std::string> FilesOutside() const {
        std::vector<std::string> names;
        for (const auto& entry : std::filesystem::directory_iterator(folder)) names.push_back(entry.path().filename());
        // The order of a directory_iterator is unspecified; sorting lets two listings be compared
        // directly.
        std::sort(names.begin(), names.end());
        return names;
    }

    Damage damage{7};
};

TEST_F(OutsideData, Pictures) {
    const std::string png = Platform::Files::Read(TestsFolder() + "/../assets/Textures/UI/firebug.png");
    ReadDamaged(png, [](const std::string& bytes) { Platform::DecodePicture(bytes); });
    // The JPEG is made from the decoded PNG, so the second format needs no sample file of its own.
    ReadDamaged(Platform::EncodeJpeg(Platform::DecodePicture(png)), [](const std::string& bytes) { Platform::DecodePicture(bytes); });
}

TEST_F(OutsideData, RecordsAndAnswers) {
    Start();
    Play();
    manager->User->Save();
    // Listed after the player's own save, so the comparison at the end shows only files that the
    // damaged records added or removed. Folders are not searched, only their names are compared.
    const auto outside = FilesOutside();
    ReadDamaged(manager->User->ToJson().ToText(), [&](const std::string& bytes) {
        const JsonNode record = JsonNode::Parse(bytes);
        const auto user = manager->CreateUser(std::make_shared<UserDescriptor>(-9));
        {
            // The object needs a name: a temporary would be destroyed at the end of its own
            // statement. The block ends it before Save and Load, which therefore run without it.
            const BasePersistable::Lenience lenience;
            user->FromJson(record);
        }
        // Reached only when the damaged record was accepted, so whatever FromJson let through is
        // also written and read back.
        user->Save();
        user->Load();
    });
    ReadDamaged(R"([{"id": 3, "displayName": "Luka", "stickerId": 2, "followedByYou": true,
                     "ClothingData": {"baseAvatar": "Avatar_Male", "clothes": [{"key": "hair", "value": {"clothingitemID": "HairA", "color": "1,0,0,1"}}]}}])",
                [](const std::string& bytes) {
                    const JsonNode contacts = JsonNode::Parse(bytes);
                    for (const JsonNode& contact : contacts.Items()) Contact().FromJson(contact);
                });
    ReadDamaged(
        R"({"id": "7", "visibility": "Public", "inspiration_id": "Who helped you?", "user": {"id": "3", "displayName": "Luka", "stickerId": "2"},
                    "created_at": {"year": "2020", "month": "6", "day": "15", "hour": "9", "minute": "5"}, "flaggable": "true", "text": "Šta ima?",
                    "image": {"stickerJsonData": [{"layerType": "StickerLayer"}], "imageUrl": "/pictures/7.png"}, "firebugDonationCount": "3"})",
        [](const std::string& bytes) {
            Game::PrayerDef post;
            post.FromReply(JsonNode::Parse(bytes));
            // These limits apply to damaged posts that were accepted; a refused one has already
            // left by exception.
            EXPECT_LE(Platform::Utf8::CountLetters(post.Creator.Name), 40u);
            EXPECT_GE(post.FirebugDonationCount, 0);
        });
    TakeFaults();
    EXPECT_EQ(FilesOutside(), outside);
}
