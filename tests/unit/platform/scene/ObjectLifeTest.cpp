// Hooks, their order, destruction, references and copies.
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

// Shared by every Diary and by all tests of this file, so the fixture has to clear it before each
// test.
std::vector<std::string> journal;

// Notes each hook in the journal. Only the fields named in COMPONENT are described to the
// platform; Then is not among them.
class Diary : public Component {
public:
    std::string label;
    Ref<Object> friendObject;
    Ref<Diary> friendDiary;
    std::vector<Ref<Object>> crowd;
    std::function<void(const std::string&)> Then;

    void Write(const std::string& what) {
        // The line is written before Then runs, so whatever Then sets off appears after it, and a
        // Then that throws still leaves its line.
        journal.push_back((label.empty() ? Owner().Name : label) + " " + what);
        if (Then) Then(what);
    }
    void OnCreated() override { Write("created"); }
    void OnStart() override { Write("start"); }
    void OnStep() override { Write("step"); }
    void OnFrame() override { Write("frame"); }
    void OnLate() override { Write("late"); }
    void OnDestroyed() override { Write("destroyed"); }

    COMPONENT(Diary, Component, label, friendObject, friendDiary, crowd)
};
REGISTER_COMPONENT(Diary)

class ObjectLife : public TinyWorld {
protected:
    ObjectLife() {
        Runtime();
        journal.clear();
    }
    Diary& Make(const std::string& name, Object* parent = nullptr) { return Object::Make(name, parent).Add<Diary>(); }
    // Empties the journal as it hands it over, so that each check sees only what happened since
    // the last one.
    std::vector<std::string> Take() { return std::exchange(journal, {}); }
};

using Lines = std::vector<std::string>;

}  // namespace

// A disabled component is created but neither started nor stepped. Once enabled it starts in the
// next frame, before any step of that frame, and from then on takes its place behind "a". A frame
// of 0.02 s holds exactly one step.
TEST_F(ObjectLife, HooksRunInOrderOfCreationWithStartFirst) {
    Make("a");
    Make("b").SetEnabled(false);
    EXPECT_EQ(Take(), (Lines{"a created", "b created"}));
    Frames(1, 0.02);
    EXPECT_EQ(Take(), (Lines{"a start", "a step", "a frame", "a late"}));
    Scenes::Get().Find("b")->Get<Diary>()->SetEnabled(true);
    Frames(1, 0.02);
    EXPECT_EQ(Take(), (Lines{"b start", "a step", "b step", "a frame", "b frame", "a late", "b late"}));
}

TEST_F(ObjectLife, WhatWasNeverShownIsNotCreated) {
    Object& parent = Object::Make("parent");
    parent.SetActive(false);
    // Made below a hidden parent, the child hears nothing, not even OnCreated, until the parent is
    // shown.
    Make("child", &parent);
    Frames(2);
    EXPECT_TRUE(Take().empty());
    parent.SetActive(true);
    EXPECT_EQ(Take(), (Lines{"child created"}));
    parent.SetActive(false);
    parent.SetActive(true);
    EXPECT_TRUE(Take().empty()) << "created once only";
    Make("never", &parent);
    // This one was made below a visible parent and so was created at once; that line is dropped
    // here. Hidden afterwards, it must still hear OnDestroyed.
    journal.clear();
    parent.Child("never")->SetActive(false);
    parent.Destroy();
    // The destroyed hooks run in the next frame, not inside Destroy(). A frame of no length is
    // enough and adds no step.
    Frames(1, 0);
    EXPECT_EQ(Take(), (Lines{"child destroyed", "never destroyed"}));
}

TEST_F(ObjectLife, MadeInAFrameHookJoinsTheNextPhases) {
    Make("maker").Then = [this](const std::string& what) {
        // Without the search for "made", the maker would make another one in every frame.
        if (what == "frame" && !Scenes::Get().Find("made")) Make("made");
    };
    Frames(1, 0);
    // "made" gets its start before the late phase, but no frame hook, as that phase was already
    // under way when it was made.
    EXPECT_EQ(Take(), (Lines{"maker created", "maker start", "maker frame", "made created", "made start", "maker late", "made late"}));
}

// Hidden by the first one's start, the second still gets the start that was due in the same phase,
// but no frame and no late hook.
TEST_F(ObjectLife, AHookThatHidesLaterOnesStopsTheirFrameButNotTheirStart) {
    Diary& first = Make("first");
    Diary& second = Make("second");
    first.Then = [&](const std::string& what) {
        if (what == "start") second.Owner().SetActive(false);
    };
    journal.clear();
    Frames(1, 0);
    EXPECT_EQ(Take(), (Lines{"first start", "second start", "first frame", "first late"}));
}

TEST_F(ObjectLife, DestroyedIsGoneAtOnceAndFreedLater) {
    Diary& diary = Make("target");
    Ref<Object> object = &diary.Owner();
    Ref<Diary> component = &diary;
    const Ref<Diary> same = component;
    object->Transform.SetPosition({1, 2, 3});
    object->Destroy();
    // A second call changes nothing: one "destroyed" is noted below, not two.
    object->Destroy();
    // A Ref tests as empty and Get() gives null from the moment of Destroy(), while the arrow
    // still reaches the object until the next frame removes it. After that the arrow throws
    // instead of touching freed memory.
    EXPECT_FALSE(object);
    EXPECT_EQ(component.Get(), nullptr);
    EXPECT_EQ(Scenes::Get().Find("target"), nullptr);
    EXPECT_EQ(object->Transform.Position(), Vector3(1, 2, 3)) << "calls still work until the removal";
    journal.clear();
    Frames(1);
    EXPECT_EQ(Take(), (Lines{"target destroyed"}));
    EXPECT_THROW(object->Path(), std::logic_error);
    EXPECT_EQ(component, same) << "still comparable";
}

TEST_F(ObjectLife, ListsCanBeRefilledInOneCall) {
    Object& list = Object::Make("list");
    for (const char* name : {"old 1", "old 2"}) Object::Make(name, &list);
    // Walks over a copy of the list, because Destroy() takes the child out of Children() at once
    // and would change the list under the loop. That is also why the new child is alone in it
    // right after.
    for (Object* child : std::vector(list.Children())) child->Destroy();
    Object::Make("new", &list);
    ASSERT_EQ(list.Children().size(), 1u);
    EXPECT_EQ(list.Children()[0]->Name, "new");
}

// References to something inside the copied tree are turned to its counterpart in the copy, also
// in lists; those that lead outside stay. So crowd, which held root and outside, holds copy and
// outside.
TEST_F(ObjectLife, CopiesPointIntoThemselves) {
    Object& outside = Object::Make("outside");
    Object& root = Object::Make("root");
    Diary& inner = Make("inner", &root);
    Diary& diary = root.Add<Diary>();
    diary.friendObject = &inner.Owner();
    diary.friendDiary = &inner;
    diary.crowd = {&root, &outside};
    diary.label = "live value";
    // Hidden before the copying, so the copy's inner object is hidden as well and writes no
    // "created".
    inner.Owner().SetActive(false);
    journal.clear();

    Object& hidden = Object::Make("hidden");
    hidden.SetActive(false);
    Object& copy = root.Clone(&hidden);
    EXPECT_EQ(copy.Name, "root(Clone)");
    EXPECT_EQ(copy.Parent(), &hidden);
    EXPECT_EQ(Take(), (Lines{"live value created"})) << "created although its new parent is hidden; its hidden child is not";
    const Diary& copied = *copy.Get<Diary>();
    EXPECT_EQ(copied.friendObject.Get(), copy.Child("inner"));
    EXPECT_EQ(copied.friendDiary.Get(), copy.Child("inner")->Get<Diary>());
    EXPECT_EQ(copied.crowd[0].Get(), &copy);
    EXPECT_EQ(copied.crowd[1].Get(), &outside);
    EXPECT_FALSE(copy.Child("inner")->Active());
}

TEST_F(ObjectLife, AnExceptionInAHookDoesNotStopTheOthers) {
    Make("bad").Then = [](const std::string& what) {
        // Thrown in the frame phase, yet "good" must get through to its last hook. The fault names
        // the component and its object.
        if (what == "frame") throw std::runtime_error("ouch");
    };
    Make("good");
    Frames(1, 0);
    EXPECT_EQ(Take().back(), "good late");
    EXPECT_EQ(TakeFaults(), (Lines{"In Diary of bad: ouch"}));
}

// A search through the scene passes over what is hidden, so it does not find "deep"; a search from
// an object finds it. Being disabled does not matter to either: FindAll counts "shown", and
// GetAllBelow counts both.
TEST_F(ObjectLife, SearchesFindWhatTheyShould) {
    Object& root = Object::Make("root");
    Object& hidden = Object::Make("hidden", &root);
    hidden.SetActive(false);
    Make("deep", &hidden);
    Make("shown", &root).SetEnabled(false);
    EXPECT_EQ(Scenes::Get().Find("deep"), nullptr);
    EXPECT_NE(root.Find("deep"), nullptr);
    EXPECT_EQ(root.GetAllBelow<Diary>().size(), 2u);
    EXPECT_EQ(Scenes::Get().FindAll<Diary>().size(), 1u);
    EXPECT_EQ(root.At("hidden/deep"), root.Find("deep"));
    // The search upwards begins with the object itself, not with its parent.
    EXPECT_EQ(root.Find("deep")->GetAbove<Diary>(), root.Find("deep")->Get<Diary>());
}

TEST_F(ObjectLife, DestroyAfterCountsScaledSeconds) {
    Ref<Object> object = &Object::Make("brief");
    // Sixty frames at scale 0 use up nothing of the half second. At scale 1 it outlasts 29 frames
    // and is over by the 32nd.
    object->DestroyAfter(0.5f);
    Loop::Get().SetTimeScale(0);
    Frames(60);
    EXPECT_TRUE(object);
    Loop::Get().SetTimeScale(1);
    Frames(29);
    EXPECT_TRUE(object);
    Frames(3);
    EXPECT_FALSE(object);
}
