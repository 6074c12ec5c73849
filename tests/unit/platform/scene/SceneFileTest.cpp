// The format of scenes and templates, and how its faults are told.
#include <fstream>

#include "platform/resources/Resources.h"
#include "platform/scene/BoundEvent.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Image.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

// A plain struct, not a component. Describing it lets lists of slots be read from a scene file.
struct Slot {
    std::string Text;
    Ref<RectTransform> Box;
    BOOST_DESCRIBE_CLASS(Slot, (), (Text, Box), (), ())
};

// Described so that a file can give the value by name and a fault can say which names were
// expected of which type.
enum class Mood { Calm, Merry };
BOOST_DESCRIBE_ENUM(Mood, Calm, Merry)

class Everything : public Component {
public:
    // One field of each kind that a scene file can fill. Some names begin with a capital on
    // purpose: the files write "size" and "pressed" for Size and Pressed, so the case of the first
    // letter must not matter.
    bool flag = false;
    int number = 7;
    float Size = 1;
    Mood mood = Mood::Calm;
    Color tint;
    Curve path;
    Ref<Object> other;
    Ref<RectTransform> box;
    std::vector<Slot> slots;
    std::shared_ptr<Template> prefab;
    BoundEvent Pressed;
    int hits = 0;
    void Hit() { ++hits; }
    // Hit stands among the fields although it is a method, so that a binding such as "#Box.Hit"
    // can find it by name. hits is left out and cannot be set from a file.
    COMPONENT(Everything, Component, flag, number, Size, mood, tint, path, other, box, slots, prefab, Pressed, Hit)
};
REGISTER_COMPONENT(Everything)

class PanelElements : public Component {
public:
    // Holds references that a file may leave out; they are then looked up by the names of the
    // fields.
    Ref<Object> Title;
    Ref<RectTransform> closeButton;
    std::vector<Slot> rows;
    COMPONENT(PanelElements, Component, Title, closeButton, rows)
};
REGISTER_COMPONENT(PanelElements)

class SceneFileTest : public TinyWorld {
protected:
    // Writes the text as Test.template, starts the runtime, loads the file and returns a fresh
    // instance of it. A file that cannot be used loads as null; the throw turns that into
    // something FaultOf can expect.
    Object& Load(const std::string& json) {
        Write("Test.template", json);
        Runtime();
        const auto loaded = Resources::Get().Load<Template>("Test");
        if (!loaded) throw std::runtime_error("not loaded");
        return loaded->Instantiate();
    }
    // For texts that must fail to load with exactly one fault. EXPECT_EQ does not end the
    // function, so an empty list is still possible at the return and is caught there.
    std::string FaultOf(const std::string& json) {
        EXPECT_ANY_THROW(Load(json));
        const auto faults = TakeFaults();
        EXPECT_EQ(faults.size(), 1u);
        return faults.empty() ? "" : faults[0];
    }
};

}  // namespace

// "#Box" finds an object by its name and "#late" by its id, while "#." means the object itself.
// The objects meant come later in the file than the component that names them, so references can
// be settled only once the whole tree is there.
TEST_F(SceneFileTest, ReadsEveryKindOfField) {
    Write("Part.template", R"({"name": "Part"})");
    Object& root = Load(R"({
        "name": "Root", "tag": "Player", "position": [1, 2, 3],  // a comment
        "components": [{"type": "Everything", "flag": true, "size": 2.5, "mood": "Merry", "tint": "#FF000080",
            "path": [[0, 1], [2, 3]], "other": "#late", "box": "#Box", "prefab": "Part",
            "slots": [{"text": "one", "box": "#Box"}], "pressed": ["#Box.Hit", "#.Hit"]}],
        "children": [
            {"name": "Box", "rect": {"anchor": [0, 0], "size": [10, 20]}, "components": ["Everything"]},
            {"name": "Twin", "id": "late", "active": false}]})");
    const Everything& all = *root.Get<Everything>();
    EXPECT_TRUE(all.flag);
    EXPECT_EQ(all.number, 7) << "a field left out keeps its default";
    EXPECT_EQ(all.Size, 2.5f);
    EXPECT_EQ(all.mood, Mood::Merry);
    // The last two digits of the colour are alpha: 0x80 is 128 of 255, about 0.502.
    EXPECT_NEAR(all.tint.A, 0.5, 0.01);
    // Halfway between the points (0, 1) and (2, 3).
    EXPECT_NEAR(all.path.At(1), 2, 1e-5);
    EXPECT_EQ(all.other.Get(), root.Child("Twin"));
    EXPECT_EQ(all.slots.at(0).Box.Get(), root.Child("Box")->Rect());
    EXPECT_EQ(all.prefab->Root().Name, "Part");
    // Pressed has two bindings, so one call raises hits by one on Box and by one on the root
    // itself.
    root.Get<Everything>()->Pressed.Raise();
    EXPECT_EQ(root.Child("Box")->Get<Everything>()->hits, 1) << "bindings of a copy call the copy";
    EXPECT_EQ(all.hits, 1);
    EXPECT_FALSE(root.Child("Twin")->Shown());
    EXPECT_EQ(root.Transform.LocalPosition(), Vector3(1, 2, 3));
}

// A key in "set" without a colon means the root of the template; with one, the part before it
// names the object below. Entries under "children" are added to those the template brings.
TEST_F(SceneFileTest, TemplatesAreBuiltUponAndOverridden) {
    Write("Kit/Button.template", R"({"name": "Button", "components": [{"type": "Everything", "number": 1}],
        "children": [{"name": "Label", "components": [{"type": "Everything", "number": 2}]}]})");
    Object& root = Load(R"({"name": "Screen", "children": [
        {"template": "Kit/Button", "name": "Yes", "set": {"Everything.number": 10, "Label:Everything.number": 20, "Label:active": false}},
        {"template": "Kit/Button", "children": [{"name": "Extra"}]}]})");
    EXPECT_EQ(root.Child("Yes")->Get<Everything>()->number, 10);
    EXPECT_EQ(root.At("Yes/Label")->Get<Everything>()->number, 20);
    EXPECT_FALSE(root.At("Yes/Label")->Active());
    // The second button has no "set" and must show the template's own 2: what was set for "Yes"
    // may not reach the shared template.
    EXPECT_EQ(root.At("Button/Label")->Get<Everything>()->number, 2);
    EXPECT_NE(root.At("Button/Extra"), nullptr);
}

TEST_F(SceneFileTest, WhatLiesBelowFollowsToALayer) {
    // The layers are numbered in the order of this list: Default 0, Near 1, Far 2. The settings
    // have to be on disk before Load starts the runtime.
    Write("ProjectSettings.json",
          R"({"layers": ["Default", "Near", "Far"], "sortingLayers": ["Default"], "firstScene": "", "meetsOnly": {}})");
    Write("Lamp.template",
          R"({"name": "Lamp", "children": [{"name": "Foot"}, {"name": "Light", "layer": "Far", "children": [{"name": "Ray"}]}]})");
    Object& root = Load(R"({"name": "Room", "children": [{"template": "Lamp", "layer": "Near"}]})");
    // Near is given where the Lamp is placed. It passes down to Foot, but stops at Light, which
    // names Far itself, and Ray follows Light. The Room above stays on 0.
    EXPECT_EQ(root.Layer, 0);
    EXPECT_EQ(root.At("Lamp/Foot")->Layer, 1);
    EXPECT_EQ(root.At("Lamp/Light/Ray")->Layer, 2) << "it has one of its own";
}

// Along an axis where the new anchors lie apart, the template's size and place are dropped and the
// rectangle fills its parent; along the other axis they stay. "Wide" is stretched in x only, so it
// becomes 1000 wide but keeps its height of 126 and its y of 5.
TEST_F(SceneFileTest, RectanglesOfTemplatesCanBeStretched) {
    Write("Box.template", R"({"name": "Box", "rect": {"size": [340, 126], "at": [5, 5]}})");
    Object& root = Load(R"({"name": "Room", "rect": {"size": [1000, 500]}, "children": [
        {"template": "Box", "name": "Whole", "rect": {"anchor": [0, 0, 1, 1]}},
        {"template": "Box", "name": "Wide", "rect": {"anchor": [0, 0.5, 1, 0.5]}},
        {"template": "Box", "name": "Moved", "rect": {"anchor": [0, 0]}}]})");
    EXPECT_EQ(root.Child("Whole")->Rect()->Size(), Vector2(1000, 500));
    EXPECT_EQ(root.Child("Wide")->Rect()->Size(), Vector2(1000, 126));
    EXPECT_EQ(root.Child("Wide")->Rect()->AnchoredPosition(), Vector2(0, 5));
    // The anchors moved but did not part, so the size is still the template's.
    EXPECT_EQ(root.Child("Moved")->Rect()->Size(), Vector2(340, 126));
}

// Rows are written from the top down, and the last one lies at y = 0. The "#" stands in column 2
// of the row above that, so with cells of 2 by 3 it is at (2 * 2, 1 * 3). Spaces stay empty.
TEST_F(SceneFileTest, TilesStandWhereTheyAreWritten) {
    Write("Floor.template", R"({"name": "Floor"})");
    Write("Block.template", R"({"name": "Block"})");
    Object& root = Load(R"({"name": "Ground", "cell": [2, 3], "legend": {"=": "Floor", "#": ["Floor", "Block"]},
        "rows": ["  #",
                 "=  "]})");
    // "#" stands for two templates, which both go to the same place, and "=" adds the third child.
    // Its tile is last because the lower row is read last.
    ASSERT_EQ(root.Children().size(), 3u);
    EXPECT_EQ(root.Child("Block")->Transform.LocalPosition(), Vector3(4, 3, 0));
    EXPECT_EQ(root.Children()[2]->Transform.LocalPosition(), Vector3(0, 0, 0));
}

// A legend given as a string is the path of a file that holds it. The gap between the two signs
// makes no object.
TEST_F(SceneFileTest, SeveralFilesCanShareALegend) {
    Write("Floor.template", R"({"name": "Floor"})");
    Write("Legend.json", R"({"=": "Floor"})");
    EXPECT_EQ(Load(R"({"name": "Ground", "legend": "Legend", "rows": ["= ="]})").Children().size(), 2u);
}

// Title and closeButton are not mentioned in the file, so they are filled with the objects of that
// name, here a level further down inside Frame and with another case of the first letter. For a
// list of structs the file names one object per entry, and the fields of each are sought below
// that object. The empty "rect" entries are needed because Ref<RectTransform> can only point to an
// object that has a rectangle.
TEST_F(SceneFileTest, ElementHoldersFindTheirControlsByName) {
    Object& root = Load(R"({"name": "Panel", "components": [{"type": "PanelElements", "rows": ["#Row"]}], "children": [
        {"name": "Frame", "children": [{"name": "title"}, {"name": "CloseButton", "rect": {}}]},
        {"name": "Row", "children": [{"name": "box", "rect": {}}]}]})");
    const auto& elements = *root.Get<PanelElements>();
    EXPECT_EQ(elements.Title.Get(), root.Find("title"));
    EXPECT_EQ(elements.closeButton.Get(), root.Find("CloseButton")->Rect());
    EXPECT_EQ(elements.rows.at(0).Box.Get(), root.Find("box")->Rect());
}

TEST_F(SceneFileTest, FaultsNameFileAndObject) {
    // On the right stands a part of the message that must appear: the file, the path to the object
    // within it, and the field where there is one. A text that cannot be parsed has no objects
    // yet, so its fault gives the line instead.
    const std::pair<const char*, const char*> cases[] = {
        {R"({"name": "A", "components": ["Nonsense"]})", "Test: A: there is no component Nonsense"},
        {R"({"name": "A", "children": [{"name": "B", "components": [{"type": "Everything", "nummer": 1}]}]})",
         "Test: A/B: Everything has no field nummer"},
        {R"({"name": "A", "components": [{"type": "Everything", "mood": "Angry"}]})", "Test: A: Everything.mood: \"Angry\" is no Mood"},
        {R"({"name": "A", "components": [{"type": "Everything", "other": "#C"}]})", "Test: A: Everything.other: there is no object #C"},
        {R"({"name": "A", "komponents": []})", "Test: A: unknown entry \"komponents\""},
        {R"({"template": "Missing", "set": {"Image.sprite": "x"}})", "Test: template: template Missing is missing or broken"},
        {"{\"name\": \"A\",\n \"tag\": }", "line 2: syntax error"},
    };
    for (const auto& [json, expected] : cases) {
        const std::string told = FaultOf(json);
        EXPECT_NE(told.find(expected), std::string::npos) << told;
        EXPECT_EQ(told.find("; A"), std::string::npos) << "one fault, and nothing that only follows from it: " << told;
        // Asking again gives null without another fault; FaultOf in the next round would count it
        // and fail.
        EXPECT_FALSE(Resources::Get().Load<Template>("Test"));  // its fault is known
        // Every case writes to the same Test.template, so what is remembered of the last one has
        // to be dropped before the next is loaded.
        Resources::Get().ReleaseUnused();
        Frames(1);
    }
}

// A damaged file costs its own place, not the screen.
TEST_F(SceneFileTest, WhatIsMissingIsToldAndLeftOut) {
    // The template is missing for a child this time, not for the root as in the test before, so
    // the rest still loads. "Gone" remains as an object under its name, and its "set" causes no
    // fault of its own.
    Object& root = Load(
        R"({"name": "A", "rect": {}, "children": [{"template": "Missing", "name": "Gone", "set": {"Image.sprite": "x"}}, {"name": "There"}],
        "components": [{"type": "Image", "sprite": "Pictures/Missing", "fillAmount": 0.5}]})");
    EXPECT_NE(root.Find("Gone"), nullptr);
    EXPECT_NE(root.Find("There"), nullptr);
    EXPECT_EQ(root.Get<Image>()->Sprite, nullptr);
    // This stands behind the broken sprite in the file: one bad field does not stop the reading of
    // the next.
    EXPECT_EQ(root.Get<Image>()->fillAmount, 0.5f);
    EXPECT_EQ(TakeFaults(), (std::vector<std::string>{"Test: A: template: template Missing is missing or broken",
                                                      "Test: A: Image.sprite: Pictures/Missing is missing or broken"}));
}

TEST_F(SceneFileTest, ScenesReplaceEachOther) {
    Write("Scenes/one.scene", R"({"objects": [{"name": "Ground"}, {"name": "Music"}]})");
    Write("Scenes/two.scene", R"({"objects": [{"name": "Sea", "components": ["Everything"]}]})");
    Write("Scenes/bad.scene", R"({"objects": [{"name": "X", "components": ["Nonsense"]}]})");
    Runtime();
    auto load = Scenes::Get().Load("one");
    // Load only asks for the scene; the change happens in the frames that follow, so Find would
    // see nothing of it yet.
    EXPECT_FALSE(load->Done());
    Frames(2);
    ASSERT_TRUE(load->Done());
    // Takes Music out of the scene's fate: loading "two" removes Ground but leaves this one.
    Scenes::Get().MakePermanent(*Scenes::Get().Find("Music"));
    Scenes::Get().Load("two");
    Frames(2);
    EXPECT_EQ(Scenes::Get().Find("Ground"), nullptr);
    EXPECT_NE(Scenes::Get().Find("Music"), nullptr);
    EXPECT_NE(Scenes::Get().FindFirst<Everything>(), nullptr);
    // One scene with a fault in it and one that does not exist. Both requests must end as failed,
    // with a fault each, and "two" must stay the current scene.
    for (const char* name : {"bad", "missing"}) {
        load = Scenes::Get().Load(name);
        Frames(2);
        EXPECT_TRUE(load->Failed());
    }
    EXPECT_EQ(Scenes::Get().CurrentName(), "two");
    EXPECT_EQ(TakeFaults().size(), 2u);
}

TEST_F(SceneFileTest, PathsThatLeadOutAreRefused) {
    Write("in.template", R"({"name": "In"})");
    // Lies where "../data/out" would lead, so that this path is refused for its form and not just
    // because nothing is there. The stream is a temporary and closes at the end of the statement,
    // which puts the text on disk before the runtime starts.
    std::ofstream(folder / "data" / "out.template") << R"({"name": "Out"})";
    Runtime();
    // Shows that the folder is readable, without which the refusals below would prove nothing.
    EXPECT_TRUE(Resources::Get().LoadAny("in"));
    // The last one differs from the existing file only in its case.
    for (const char* path : {"", "../data/out", "/etc/passwd", "a//b", "a\\b", "./in", "In"})
        EXPECT_FALSE(Resources::Get().LoadAny(path)) << path;
}
