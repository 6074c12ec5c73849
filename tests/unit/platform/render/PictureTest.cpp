// Pictures, their sprites, and who may change a shared resource.
#include "platform/render/Graphics.h"
#include "platform/render/MeshRenderer.h"
#include "platform/render/PictureFile.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"
#include "support/TinyWorld.h"

using namespace Platform;

using PictureTest = TinyWorld;

TEST_F(PictureTest, SheetsNameTheirSprites) {
    const auto texture = std::make_shared<Texture>(64, 32);
    texture->ReadSheet(R"({"sprites": {"back": [0, 0, 32, 32], "panel": [32, 8, 20, 10]}, "borders": {"panel": [1, 2, 3, 4]}})");
    EXPECT_EQ(texture->SpriteNames(), (std::vector<std::string>{"back", "panel"}));
    const auto panel = texture->GetSprite("panel");
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->Area.Size(), Vector2(20, 10));
    EXPECT_EQ(panel->Border, Vector4(1, 2, 3, 4));
    // Compares the pointers, not the contents: while panel is held, asking again must give the
    // same Sprite.
    EXPECT_EQ(texture->GetSprite("panel"), panel) << "one sprite while anybody holds it";
    EXPECT_FALSE(texture->GetSprite("Panel"));
    // In turn: no sprites at all, an area that ends at 60 + 5 = 65 in a picture 64 wide, an area
    // of three numbers, and a border for a sprite that the sheet does not name.
    for (const char* broken : {"{}", R"({"sprites": {"a": [60, 0, 5, 5]}})", R"({"sprites": {"a": [0, 0, 5]}})",
                               R"({"sprites": {}, "borders": {"b": [0, 0, 0, 0]}})"})
        EXPECT_THROW(std::make_shared<Texture>(64, 32)->ReadSheet(broken), std::runtime_error) << broken;
}

TEST_F(PictureTest, AskingForAMaterialGivesAnOwnCopyThatCopiesKeepApart) {
    Runtime();
    const auto shared = std::make_shared<Material>(Material::Kind::Bar);
    auto& first = Object::Make("first").Add<MeshRenderer>();
    auto& second = Object::Make("second").Add<MeshRenderer>();
    first.Look = second.Look = shared;
    // Own() parts this renderer from the shared material before the write, so neither the shared
    // one nor the second renderer sees the 0.5.
    first.Look.Own().Floats["_Progress"] = 0.5f;
    EXPECT_TRUE(shared->Floats.empty());
    EXPECT_EQ(second.Look.Shared(), shared);

    auto& copy = *first.Owner().Clone().Get<MeshRenderer>();
    EXPECT_EQ(copy.Look.Shared()->Floats.at("_Progress"), 0.5f) << "a copy looks like its source";
    // The clone has seen 0.5 by now. Writing through Own() once more must not reach it, whether or
    // not the two shared a material after the cloning.
    first.Look.Own().Floats["_Progress"] = 1;
    EXPECT_EQ(copy.Look.Shared()->Floats.at("_Progress"), 0.5f);
}

namespace {

// Two by two pixels of four bytes each. The last has an alpha of only 3: a detour through colours
// multiplied by alpha would round its 200, 100, 50 away, and the comparison of bytes would show
// it.
Pixels FourColours() {
    return {2, 2, {255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 200, 100, 50, 3}};
}

}  // namespace

TEST_F(PictureTest, PngKeepsEveryPixelTheRightWayUp) {
    const Pixels source = FourColours();
    const Pixels read = DecodePicture(EncodePng(source));
    EXPECT_EQ(read.Width, 2);
    EXPECT_EQ(read.Bytes, source.Bytes);
}

TEST_F(PictureTest, JpegComesOutAlikeAndOpaque) {
    Pixels source{64, 48, {}};
    // i / 64 is the row, so rows 0 to 23 get a red of 200 and the others 20. Row 0 is the lowest
    // one, which is why the front of the bytes is checked as the lower half. The alpha of 128 is
    // there to be lost: it must come back as 255.
    for (int i = 0; i < 64 * 48; ++i)
        for (const int part : {i / 64 < 24 ? 200 : 20, 60, 90, 128}) source.Bytes.push_back(static_cast<std::uint8_t>(part));
    const Pixels read = DecodePicture(EncodeJpeg(source));
    ASSERT_EQ(read.Bytes.size(), source.Bytes.size());
    EXPECT_NEAR(read.Bytes.front(), 200, 12) << "the lower half";
    // Four bytes before the end lies the red of the last pixel. The tolerance of 12 allows for
    // JPEG being lossy.
    EXPECT_NEAR(read.Bytes[read.Bytes.size() - 4], 20, 12) << "the upper half";
    EXPECT_EQ(read.Bytes.back(), 255);
}

TEST_F(PictureTest, PhotosStandUprightHoweverTheCameraWasHeld) {
    // Four grey corners, A B above C D.
    const std::map<char, int> greys = {{'A', 0}, {'B', 80}, {'C', 160}, {'D', 240}};
    Pixels photo{64, 32, {}};
    // Rows run from the bottom up, so C and D come first. For x = 40, y = 20 the index is 2 + 1 =
    // 3, which is B with a grey of 80. The grey is written to all four bytes; JPEG drops the
    // fourth.
    for (int y = 0; y < 32; ++y)
        for (int x = 0; x < 64; ++x) photo.Bytes.insert(photo.Bytes.end(), 4, greys.at("CDAB"[(y < 16 ? 0 : 2) + x / 32]));
    const std::string jpeg = EncodeJpeg(photo);
    // Puts an Exif block with the given orientation mark right behind the first two bytes of the
    // JPEG, in either byte order. The strings are built with explicit lengths because they contain
    // zero bytes, at which a plain literal would end.
    const auto marked = [&](char mark, bool lowFirst) {
        std::string notes =
            lowFirst ? std::string("II*\0\x8\0\0\0\1\0\x12\1\3\0\1\0\0\0", 18) : std::string("MM\0*\0\0\0\x8\0\1\1\x12\0\3\0\0\0\1\0", 19);
        notes += mark;
        // The mark is a number of two bytes, so its low byte comes first or second: 18 + 1 + 7 and
        // 19 + 1 + 6 both make 26 bytes. The length written below is then 2 + 6 + 26 = 34, as it
        // counts its own two bytes and the six of the Exif name.
        notes.append(lowFirst ? 7 : 6, '\0');
        return jpeg.substr(0, 2) + std::string("\xFF\xE1\0", 3) + static_cast<char>(2 + 6 + notes.size()) + std::string("Exif\0\0", 6) +
               notes + jpeg.substr(2);
    };
    // What must be seen for marks 1 to 8, read as upper left, upper right, lower left, lower
    // right. Mark 3, for example, gives DCBA, a half turn.
    const char* const seen[] = {"ABCD", "BADC", "DCBA", "CDAB", "ACBD", "CADB", "DBCA", "BDAC"};
    for (char mark = 1; mark <= 8; ++mark)
        for (const bool lowFirst : {false, true}) {
            const Pixels upright = DecodePicture(marked(mark, lowFirst));
            // Marks from 5 on swap the sides, so 64 by 32 becomes 32 by 64. This has to be an
            // ASSERT, since the positions below are computed from the width.
            ASSERT_EQ(upright.Width, mark < 5 ? 64 : 32) << int{mark};
            for (int corner = 0; corner < 4; ++corner) {
                // Looks a few pixels inside each corner, away from the edges. Corners 0 and 1 are
                // the upper ones and therefore have the high y.
                const int x = corner % 2 ? upright.Width - 4 : 3, y = corner < 2 ? upright.Height - 4 : 3;
                EXPECT_NEAR(upright.Bytes[(y * upright.Width + x) * 4], greys.at(seen[mark - 1][corner]), 8) << int{mark} << " " << corner;
            }
        }
    EXPECT_EQ(DecodePicture(marked(9, true)).Width, 64) << "an unknown mark";
    // Mark 6 would turn the picture to a width of 32, so a width of 64 shows that the notes were
    // ignored. The count of entries becomes 65535 and the one real entry gets another number, so a
    // search for the orientation would run past the 26 bytes there are.
    std::string endless = marked(6, false);
    endless.replace(endless.find("MM") + 8, 2, "\xFF\xFF");  // of notes
    endless[endless.find("MM") + 11] = 0;
    EXPECT_EQ(DecodePicture(endless).Width, 64) << "notes that lead beyond their end";
}

TEST_F(PictureTest, StrangersPicturesAreRefusedCleanly) {
    const std::string png = EncodePng(FourColours()), jpeg = EncodeJpeg({2, 2, FourColours().Bytes});
    std::string hugePng = png, hugeJpeg = jpeg, garbled = png;
    hugePng[16] = 0x7F;  // the width's first byte; the check sum no longer fits either
    // This is the high byte of the width in the JPEG's frame header: 2 becomes 0x7F02, or 32514.
    hugeJpeg[jpeg.find("\xFF\xC0") + 7] = 0x7F;
    // Skips the four letters and four bytes of packed data, then flips bits there; the header
    // stays whole, so the fault shows only on unpacking.
    garbled[png.find("IDAT") + 8] ^= 0x55;
    for (const std::string& bad : {std::string(), std::string("GIF89a…"), std::string("\x89PNG"), png.substr(0, png.size() / 2),
                                   jpeg.substr(0, jpeg.size() / 2), hugePng, hugeJpeg, garbled})
        EXPECT_THROW(DecodePicture(bad), std::runtime_error) << bad.size();
}

TEST_F(PictureTest, PicturesAndMaterialsLoadByPath) {
    Write("Textures/icons.png", EncodePng(FourColours()));
    Write("Textures/icons.sheet", R"({"sprites": {"dot": [1, 0, 1, 1]}})");
    Write("Textures/plain.png", EncodePng(FourColours()));
    Write("Textures/broken.png", "no picture");
    Write("Sea.material",
          R"({"shader": "Water", "mainColor": "#3366FF", "textures": {"_Illum": "Textures/plain"}, "offsets": {"_Illum": [0.5, 0]}})");
    Write("Odd.material", R"({"shader": "Velvet"})");
    Runtime();
    // The part after the colon picks a sprite from the sheet that lies beside the picture under
    // the same name.
    const auto dot = Resources::Get().Load<Sprite>("Textures/icons:dot");
    ASSERT_TRUE(dot);
    EXPECT_EQ(dot->Area.Min, Vector2(1, 0));
    // A picture without a sheet still has one sprite, named after its file.
    EXPECT_EQ(Resources::Get().Load<Texture>("Textures/plain")->SpriteNames(), std::vector<std::string>{"plain"});
    const auto sea = Resources::Get().Load<Material>("Sea");
    ASSERT_TRUE(sea);
    EXPECT_EQ(sea->Shader, Material::Kind::Water);
    // Compares pointers: the material and a direct load must share one Texture.
    EXPECT_EQ(sea->Textures.at("_Illum"), Resources::Get().Load<Texture>("Textures/plain"));

    // The order of these two loads matters, as the faults are checked by index below.
    EXPECT_FALSE(Resources::Get().LoadAny("Textures/broken"));
    EXPECT_FALSE(Resources::Get().LoadAny("Odd"));
    const auto faults = TakeFaults();
    ASSERT_EQ(faults.size(), 2u);
    EXPECT_NE(faults[0].find("Textures/broken"), std::string::npos);
    EXPECT_NE(faults[1].find("Odd: shader: \"Velvet\" is no Kind"), std::string::npos) << faults[1];
}
