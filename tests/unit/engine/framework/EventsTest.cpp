/*
 * Checks how events find their listeners: by name within one node, up and down a tree of nodes,
 * and through the global system. Listener writes down what it hears, and Node links itself to a
 * parent in both directions, so a test can compare the order of the calls with the shape of its
 * tree. Several tests change the listeners or the tree, or let a listener die, to fix what a walk
 * does then.
 */
#include <gtest/gtest.h>

#include "engine/framework/events/EventDispatcher.h"

using namespace Engine;
using Platform::Bind;

namespace {

struct Listener : Platform::Referable {
    std::vector<std::string> heard;
    void Plain() { heard.push_back("plain"); }
    // The entry is made before the stop, so a listener that stops an event has still heard it.
    void WithEvent(BubbleEvent& event) {
        heard.push_back("event " + event.EventType);
        if (stop) event.StopBubbling();
    }
    void WithContent(int content) { heard.push_back("content " + std::to_string(content)); }
    bool stop = false;
};

struct Node : AbstractBubbleEventDispatcher {
    explicit Node(Node* parent = nullptr) {
        if (!parent) return;
        // The two links are separate: one carries events from here to the parent, the other from
        // the parent down to here. Children are added in the order of their construction, which is
        // the order of the walk down.
        eventSystem.SetBubbleUpAction(parent->eventSystem.AsTarget());
        parent->eventSystem.AddBubbleDownAction(eventSystem.AsTarget());
    }
    // Cuts the way down alone; events from this node still reach the parent.
    void Leave(Node& parent) { parent.eventSystem.RemoveBubbleDownAction(eventSystem.AsTarget()); }
};

using Lines = std::vector<std::string>;

constexpr NamedEvent E{"E"};
constexpr NamedEvent<int> TAP{"Tap"};

}  // namespace

// One event serves three signatures: nothing, the event itself, or its content. The names differ
// by case, so "tap" reaches nobody. The removal works with a freshly made Bind, because the same
// method on the same object counts as equal.
TEST(Events, ListenersGetWhatTheyAskFor) {
    Node node;
    Listener listener;
    node.AddEventListener(TAP, Bind<&Listener::Plain>(&listener));
    node.AddEventListener(TAP, Bind<&Listener::WithEvent>(&listener));
    node.AddEventListener(TAP, Bind<&Listener::WithContent>(&listener));
    node.BubbleEventUp(TAP, 7);
    node.BubbleEventUp(NamedEvent<int>("tap"), 7);
    EXPECT_EQ(listener.heard, (Lines{"plain", "event Tap", "content 7"}));
    listener.heard.clear();
    node.RemoveEventListener(TAP, Bind<&Listener::Plain>(&listener));
    node.BubbleEventUp(TAP, 8);
    EXPECT_EQ(listener.heard, (Lines{"event Tap", "content 8"}));
}

TEST(Events, NothingIsKeptOfAListenerThatIsGone) {
    Node node;
    // Counts the owners of the closure: while the dead listener's closure is stored, the count is
    // 2.
    const auto kept = std::make_shared<int>();
    {
        Listener listener;
        node.AddEventListener(TAP, Bind(&listener, [kept] {}));
    }
    // The dead entry has to be gone once another listener is added to the same event.
    node.AddEventListener(TAP, [] {});
    EXPECT_EQ(kept.use_count(), 1);
}

// A pointer and a shared record both reach the listener with their declared type, so no cast is
// needed there.
TEST(Events, ObjectsAndRecordsArriveAsWhatTheyWereDeclared) {
    struct Record : Args {
        int number = 3;
    };
    constexpr NamedEvent<Node*> LEFT{"Left"};
    constexpr NamedEvent<std::shared_ptr<Record>> RECORDED{"Recorded"};
    Node node;
    Node* left = nullptr;
    int number = 0;
    node.AddEventListener(LEFT, [&](Node* who) { left = who; });
    node.AddEventListener(RECORDED, [&](const std::shared_ptr<Record>& record) { number = record->number; });
    node.BubbleEventUp(LEFT, &node);
    node.BubbleEventUp(RECORDED, std::make_shared<Record>());
    EXPECT_EQ(left, &node);
    EXPECT_EQ(number, 3);
}

// What takes something else than the event carries doesn't compile.
static_assert(std::is_constructible_v<EventHandler<BubbleEvent, int>, void (*)(int)>);
// An int doesn't turn into a string, and below, an event without content has no int to give.
static_assert(!std::is_constructible_v<EventHandler<BubbleEvent, int>, void (*)(std::string)>);
static_assert(!std::is_constructible_v<EventHandler<BubbleEvent>, void (*)(int)>);

// The tree is root with left and right, and leaf under left. Down goes through left's whole branch
// before right; up passes the ancestors and leaves right out.
TEST(Events, BubblesGoUpUntilStoppedAndDownDepthFirst) {
    Node root, left(&root), leaf(&left), right(&root);
    Lines order;
    const auto note = [&](Node& node, std::string name) { node.AddEventListener(E, [&order, name] { order.push_back(name); }); };
    note(root, "root");
    note(left, "left");
    note(leaf, "leaf");
    note(right, "right");
    leaf.BubbleEventUp(E);
    EXPECT_EQ(order, (Lines{"leaf", "left", "root"}));
    order.clear();
    root.BubbleEventDown(E);
    EXPECT_EQ(order, (Lines{"root", "left", "leaf", "right"}));

    Listener stopper;
    stopper.stop = true;
    // Added behind left's own note, so "left" is still written; the stop then keeps the event from
    // root.
    left.AddEventListener(E, Bind<&Listener::WithEvent>(&stopper));
    order.clear();
    leaf.BubbleEventUp(E);
    EXPECT_EQ(order, (Lines{"leaf", "left"}));
}

TEST(Events, ListenersMayChangeTheListWhileItIsWalked) {
    Node node;
    Listener removed, added;
    int calls = 0;
    // Works in the first walk alone. There `removed` is taken out before its turn and hears
    // nothing, while `added` is already called in that same walk; the second walk brings it to 2.
    node.AddEventListener(E, [&] {
        if (++calls > 1) return;
        node.RemoveEventListener(E, Bind<&Listener::Plain>(&removed));
        node.AddEventListener(E, Bind<&Listener::Plain>(&added));
    });
    node.AddEventListener(E, Bind<&Listener::Plain>(&removed));
    node.BubbleEventUp(E);
    EXPECT_TRUE(removed.heard.empty());
    EXPECT_EQ(added.heard.size(), 1u);
    node.BubbleEventUp(E);
    EXPECT_EQ(added.heard.size(), 2u);
}

// `first` stands before `second` in root's list, so the removal happens before second's turn.
TEST(Events, AChildThatLeavesDuringTheWalkHearsNothing) {
    Node root, first(&root), second(&root);
    int heard = 0;
    first.AddEventListener(E, [&] { second.Leave(root); });
    second.AddEventListener(E, [&] { ++heard; });
    root.BubbleEventDown(E);
    EXPECT_EQ(heard, 0);
}

TEST(Events, GlobalEventsReachEveryOwnerThatLives) {
    Listener lasting;
    auto brief = std::make_unique<Listener>();
    GlobalEventSystem& events = GlobalEventSystem::Get();
    events.AddEventListener(E, Bind<&Listener::Plain>(&lasting));
    events.AddEventListener(E, Bind<&Listener::Plain>(brief.get()));
    // Dies without removing its listener; the event below must pass over it.
    brief.reset();
    events.HandleEvent(E);
    EXPECT_EQ(lasting.heard.size(), 1u);
    // The global system outlives the test, so this also keeps E from reaching listeners of later
    // tests.
    events.RemoveAllEventListeners(E.Name);
    events.HandleEvent(E);
    EXPECT_EQ(lasting.heard.size(), 1u);
}
