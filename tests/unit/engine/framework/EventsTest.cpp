#include <gtest/gtest.h>

#include "engine/framework/events/EventDispatcher.h"

using namespace Engine;
using Platform::Bind;

namespace {

struct Listener : Platform::Referable {
    std::vector<std::string> heard;
    void Plain() { heard.push_back("plain"); }
    void WithEvent(BubbleEvent& event) {
        heard.push_back("event " + event.EventType);
        if (stop) event.StopBubbling();
    }
    void WithData(const Data& data) { heard.push_back("data " + std::to_string(data.As<int>())); }
    bool stop = false;
};

struct Node : AbstractBubbleEventDispatcher {
    explicit Node(Node* parent = nullptr) {
        if (!parent) return;
        eventSystem.SetBubbleUpAction(parent->eventSystem.AsTarget());
        parent->eventSystem.AddBubbleDownAction(eventSystem.AsTarget());
    }
    void Leave(Node& parent) { parent.eventSystem.RemoveBubbleDownAction(eventSystem.AsTarget()); }
};

using Lines = std::vector<std::string>;

}  // namespace

TEST(Events, ListenersGetWhatTheyAskFor) {
    Node node;
    Listener listener;
    node.AddEventListener("Tap", Bind<&Listener::Plain>(&listener));
    node.AddEventListener("Tap", Bind<&Listener::WithEvent>(&listener));
    node.AddEventListener("Tap", Bind<&Listener::WithData>(&listener));
    node.BubbleEventUp("Tap", 7);
    node.BubbleEventUp("tap", 7);
    EXPECT_EQ(listener.heard, (Lines{"plain", "event Tap", "data 7"}));
    listener.heard.clear();
    node.RemoveEventListener("Tap", Bind<&Listener::Plain>(&listener));
    node.BubbleEventUp("Tap", 8);
    EXPECT_EQ(listener.heard, (Lines{"event Tap", "data 8"}));
}

TEST(Events, BubblesGoUpUntilStoppedAndDownDepthFirst) {
    Node root, left(&root), leaf(&left), right(&root);
    Lines order;
    const auto note = [&](Node& node, std::string name) { node.AddEventListener("E", [&order, name] { order.push_back(name); }); };
    note(root, "root");
    note(left, "left");
    note(leaf, "leaf");
    note(right, "right");
    leaf.BubbleEventUp("E");
    EXPECT_EQ(order, (Lines{"leaf", "left", "root"}));
    order.clear();
    root.BubbleEventDown("E");
    EXPECT_EQ(order, (Lines{"root", "left", "leaf", "right"}));

    Listener stopper;
    stopper.stop = true;
    left.AddEventListener("E", Bind<&Listener::WithEvent>(&stopper));
    order.clear();
    leaf.BubbleEventUp("E");
    EXPECT_EQ(order, (Lines{"leaf", "left"}));
}

TEST(Events, ListenersMayChangeTheListWhileItIsWalked) {
    Node node;
    Listener removed, added;
    int calls = 0;
    node.AddEventListener("E", [&] {
        if (++calls > 1) return;
        node.RemoveEventListener("E", Bind<&Listener::Plain>(&removed));
        node.AddEventListener("E", Bind<&Listener::Plain>(&added));
    });
    node.AddEventListener("E", Bind<&Listener::Plain>(&removed));
    node.BubbleEventUp("E");
    EXPECT_TRUE(removed.heard.empty());
    EXPECT_EQ(added.heard.size(), 1u);
    node.BubbleEventUp("E");
    EXPECT_EQ(added.heard.size(), 2u);
}

TEST(Events, AChildThatLeavesDuringTheWalkHearsNothing) {
    Node root, first(&root), second(&root);
    int heard = 0;
    first.AddEventListener("E", [&] { second.Leave(root); });
    second.AddEventListener("E", [&] { ++heard; });
    root.BubbleEventDown("E");
    EXPECT_EQ(heard, 0);
}

TEST(Events, GlobalEventsReachEveryOwnerThatLives) {
    Listener lasting;
    auto brief = std::make_unique<Listener>();
    GlobalEventSystem& events = GlobalEventSystem::Get();
    events.AddEventListener("Test", Bind<&Listener::Plain>(&lasting));
    events.AddEventListener("Test", Bind<&Listener::Plain>(brief.get()));
    brief.reset();
    events.HandleEvent("Test");
    EXPECT_EQ(lasting.heard.size(), 1u);
    events.RemoveAllEventListeners("Test");
    events.HandleEvent("Test");
    EXPECT_EQ(lasting.heard.size(), 1u);
}
