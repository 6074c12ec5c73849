// The people of the Spire's district.
#include <algorithm>
#include <ctime>
#include <map>
#include <set>

#include "engine/framework/world/InteractiveObject.h"
#include "engine/services/web/Contact.h"
#include "engine/ui/widgets/Dressing.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/manager/GameConfig.h"
#include "game/manager/WaysOut.h"
#include "game/map/citizens/CitizenController.h"
#include "game/map/citizens/NavigationNode.h"
#include "game/map/citizens/OlvaneMapCharacterMovement.h"
#include "platform/core/Clock.h"
#include "platform/render/Camera.h"
#include "platform/render/MeshRenderer.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
using Platform::Object;
using Platform::Scenes;
using Platform::Vector2;
using Platform::Vector3;
namespace Hands = Platform::Hands;

// Takes a played game into the Spire's district and back, and finds, taps and follows the people
// there.
class Citizens : public PlayedGame {
protected:
    Citizens() {
        Start();
        profile = &Play();
    }

    // Darkness is a share of the hours the Spire takes to go fully dark: 0.5 sets the last
    // lighting back by half of them. It must be set before the district is entered. Three more
    // seconds let the place come to life.
    void Visit(double darkness = 0) {
        const double hours = darkness * GameConfig::TimingValues.HoursForSpireToReachMaxDarkness;
        profile->SpireLightData.TimeUserLastLitTheSpire = Platform::DateTime::Now() - static_cast<long>(hours * Platform::DateTime::HOUR);
        WaysOut::ToSpireDistrict(*manager);
        for (int i = 0; i < 600 && !Hands::Find("DistrictVisitCanvas"); ++i) Frames(1);
        Frames(180);
    }
    void Leave() {
        Hands::Tap("BackButton");
        for (int i = 0; i < 600 && !Hands::Find("OlvaneMapCanvas"); ++i) Frames(1);
    }

    static std::vector<Citizen*> All() { return Scenes::Get().FindAll<Citizen>(); }
    // The height is measured in the thing's own space, so 0.8 is a point on the body instead of at
    // the feet.
    static Vector2 OnScreen(const Object& thing, float height) {
        return Vector2(Platform::Camera::Main()->WorldToScreen(thing.Transform.ToWorld({0, height, 0})));
    }
    void TapOn(const Citizen& citizen) {
        Hands::TapAt(OnScreen(citizen.Owner(), 0.8f));
        Frames(5);
    }
    // Somebody in full view, with nobody before them.
    Citizen* SomebodyToTap() {
        const auto clear = [](const Citizen& citizen) {
            // Keeps 200 away from the edges, where controls could lie, and wants no other citizen
            // within 100 on the screen.
            const Vector2 place = OnScreen(citizen.Owner(), 0.8f);
            if (place.x < 200 || place.x > 1700 || place.y < 200 || place.y > 900 || !citizen.Owner().Shown()) return false;
            for (const Citizen* other : All())
                if (other != &citizen && glm::distance(OnScreen(other->Owner(), 0.8f), place) < 100) return false;
            return true;
        };
        for (int i = 0; i < 3600; ++i, Frames(1))
            for (Citizen* citizen : All())
                if (clear(*citizen)) return citizen;
        return nullptr;
    }

    // Adds a followed contact with plain clothes; the caller may change or remove them through the
    // returned pointer, which shares the contact with the list.
    std::shared_ptr<Engine::Contact> Follow(int id, const std::string& name) {
        const auto contact = std::make_shared<Engine::Contact>(id, name, 0);
        contact->ClothingData = std::make_shared<Engine::ClothingData>("Avatar_Female");
        manager->User->ContactList.AddFollowing(contact);
        return contact;
    }

    VornProfile* profile = nullptr;
};

// --- Walking ---

// What stands on the ground of the Spire's district, a little smaller than it is.
static std::vector<Platform::Bounds> Walls() {
    constexpr float EAVES = 1;
    std::vector<Platform::Bounds> walls;
    for (const auto* mesh : Scenes::Get().FindFirst<Engine::World>()->Owner().Find("City")->GetAllBelow<Platform::MeshRenderer>()) {
        const std::string& name = mesh->Owner().Name;
        const auto is = [&](const char* kind) { return name.find(kind) != std::string::npos; };
        if (!is("House") && !is("Stall") && !is("Tent") && !is("Well") && !is("Fountain")) continue;
        walls.push_back(mesh->WorldBounds());
        walls.back().Min += Vector3(EAVES, 0, EAVES);
        walls.back().Max -= Vector3(EAVES, 0, EAVES);
    }
    return walls;
}

// Doors are there to be walked through.
static bool IsInWall(const Citizen& citizen, const std::vector<Platform::Bounds>& walls) {
    // On the way from or to a building a citizen passes through its box, so this is checked before
    // any wall.
    if (citizen.CurrentNode->nodeType == NodeType::Building || citizen.TargetNode->nodeType == NodeType::Building) return false;
    const Vector3 place = citizen.Owner().Transform.Position();
    return std::ranges::any_of(walls, [&](const Platform::Bounds& wall) {
        return place.x > wall.Min.x && place.x < wall.Max.x && place.z > wall.Min.z && place.z < wall.Max.z;
    });
}

// Nobody stands longer than some talks take, nor in somebody else but for a moment, nor ever in a wall.
TEST_F(Citizens, WalkAboutForAnHourAndNobodyIsStuck) {
    // One hour in 36000 frames of a tenth of a second.
    constexpr int HOUR = 3600, TICKS = 10;  // a second
    // Counts fifty steps a second, 180000 in the hour, for the time check at the end. Where that
    // check is compiled out the value is unused.
    [[maybe_unused]] constexpr double STEPS = 50.0 * HOUR;
    Visit();
    ASSERT_GT(All().size(), 10u) << "a few of the fifteen may be indoors";
    const std::vector<Platform::Bounds> walls = Walls();
    ASSERT_GT(walls.size(), 20u);
    // Where a citizen last came to a stop, and the tick in which it was noted.
    struct Rest {
        Vector3 Place;
        int Since = 0;
    };
    std::map<Platform::Ref<Citizen>, Rest> rests;
    std::set<std::string> seen;
    int inEachOther = 0;
    const std::clock_t begin = std::clock();
    for (int tick = 0; tick < HOUR * TICKS; ++tick) {
        Frames(1, 1.0 / TICKS);
        const auto all = All();
        for (std::size_t i = 0; i < all.size(); ++i) {
            const Citizen& citizen = *all[i];
            const Vector3 place = citizen.Owner().Transform.LocalPosition();
            seen.insert(citizen.Owner().Name);
            // The first sight of a citizen starts its rest; later try_emplace leaves the entry as
            // it is. Moving over 0.5 away or going out of sight starts it anew, so 750 ticks in
            // one place are 75 seconds in view.
            Rest& rest = rests.try_emplace(all[i], Rest{place, tick}).first->second;
            if (glm::distance(rest.Place, place) > 0.5f || !citizen.Owner().Shown()) rest = {place, tick};
            ASSERT_LT(tick - rest.Since, 75 * TICKS) << citizen.Owner().Name << " stands at " << place.x << ", " << place.z;
            ASSERT_FALSE(IsInWall(citizen, walls)) << citizen.Owner().Name << " is in a wall at " << place.x << ", " << place.z;
            // Looks just at those before i, so a pair is counted once per tick.
            for (std::size_t other = 0; other < i; ++other)
                if (citizen.Owner().Shown() && all[other]->Owner().Shown() &&
                    glm::distance(all[other]->Owner().Transform.LocalPosition(), place) < 0.5f)
                    ++inEachOther;
        }
    }
    [[maybe_unused]] const double milliseconds = 1000.0 * static_cast<double>(std::clock() - begin) / CLOCKS_PER_SEC;
#ifndef __SANITIZE_ADDRESS__  // its checks take their time
    // Processor time, not time on the wall: 0.3 milliseconds a step allow 54 seconds for the hour.
    EXPECT_LT(milliseconds / STEPS, 0.3);
#endif
    // 50 ticks, or five seconds, summed over all pairs and the whole hour.
    EXPECT_LT(inEachOther, 5 * TICKS);
    EXPECT_GT(seen.size(), 50u) << "people come and go";
}

// A graph as it may be drawn: each way once, and a dead end.
TEST_F(Citizens, WaysLeadBothWaysAndOutOfDeadEnds) {
    const auto make = [](const char* name, Vector3 place) -> NavigationNode& {
        Object& object = Object::Make(name);
        object.Transform.SetPosition(place);
        return object.Add<NavigationNode>();
    };
    NavigationNode &start = make("Start", {0, 0, 0}), &middle = make("Middle", {4, 0, 0}), &end = make("End", {8, 0, 0});
    start.AddNeighbor(middle);
    // Each link is given in one direction, and the middle must still know both its neighbours.
    middle.AddNeighbor(end);
    EXPECT_EQ(middle.neighbors.size(), 2u);
    auto& citizen = Object::Make("Citizen").Add<Citizen>();
    // A citizen needs a node to stand on before it is activated and sent on its way.
    citizen.CurrentNode = &start;
    citizen.Activate();
    citizen.ChooseNextNode(start);
    float farthest = 0;
    bool cameBack = false;
    // A minute in steps of 0.02, driven directly instead of through frames.
    for (int i = 0; i < 3000; ++i) {
        citizen.OnGameUpdate(0.02f);
        const float x = citizen.Owner().Transform.Position().x;
        farthest = std::max(farthest, x);
        // Holds only if the citizen was near the end at 8 first and near the start afterwards.
        cameBack |= farthest > 7 && x < 1;
    }
    EXPECT_LT(farthest, 9);
    EXPECT_TRUE(cameBack);
    // Would put the end in the place of the start. It is refused because a neighbour may not be
    // listed twice.
    middle.SetNeighborAt(0, end);
    EXPECT_EQ(middle.neighbors.front(), &start) << "it knows the end already";
    // Removing a link must clear it on the other side too.
    middle.RemoveLastNeighbor();
    EXPECT_TRUE(end.neighbors.empty());
}

// --- Friends ---

TEST_F(Citizens, FriendsWalkAmongThemOnceEach) {
    const auto anna = Follow(7, "Anna");
    anna->ClothingData->ChangeClothes("clothes", {"ClothesSamurai", {1, 0, 0, 1}});
    Follow(8, "Ben")->ClothingData = nullptr;  // nobody knows yet what he wears
    Visit();
    const auto isAnna = [](const Citizen* citizen) { return citizen->ID == "Anna"; };
    // Friends turn up in their own time, so this waits up to an hour of game time for Anna.
    for (int i = 0; i < 36000 && std::ranges::none_of(All(), isAnna); ++i) Frames(1, 0.1);
    const auto all = All();
    ASSERT_EQ(std::ranges::count_if(all, isAnna), 1);
    // Ben follows the same path but has no clothes to show, so he must not appear as an avatar.
    EXPECT_EQ(std::ranges::count_if(all, [](const Citizen* citizen) { return citizen->Type == Citizen::CitizenType::Avatar; }), 1);
    const Citizen& citizen = **std::ranges::find_if(all, isAnna);
    EXPECT_EQ(citizen.Owner().Find("billboard")->GetBelow<Platform::Text>()->text, "Anna");

    std::vector<std::string> clicked;
    manager->CurrentGameState->AddEventListener(CitizenController::CONTACT_CLICKED,
                                                [&](const std::shared_ptr<Engine::Contact>& contact) { clicked.push_back(contact->Name); });
    // Everybody is clicked, yet just the friend may report a contact.
    for (const Citizen* other : All()) other->Owner().Get<Engine::InteractiveObject>()->OnClick();
    EXPECT_EQ(clicked, std::vector<std::string>{"Anna"});
}

// --- Talking ---

TEST_F(Citizens, SayWhatFitsTheDarkness) {
    const DistrictDefinition& district = **manager->GameDefinitions->Districts.Find("TheSpire");
    for (const float darkness : {0.1f, 0.5f, 0.95f}) {
        Visit(darkness);
        // The phrases are kept as translated text, since that is what the speech shows.
        std::set<std::string> fitting;
        for (const std::string& id : district.GetSpeechPhrases(darkness)) fitting.insert(Engine::Localisation::Get().GetTranslation(id));
        int heard = 0;
        // A minute in tenths of a second. The same words are counted again in each tick they are
        // seen, so the number shows that something fitting was said, not how often.
        for (int i = 0; i < 600; ++i, Frames(1, 0.1))
            for (const Citizen* citizen : All())
                if (const auto* words = citizen->Owner().GetBelow<Engine::LocalisedText>()) heard += fitting.contains(words->text);
        EXPECT_GT(heard, 0) << darkness;
        // The next darkness takes effect when the district is entered again.
        Leave();
    }
}

TEST_F(Citizens, AnswerATap) {
    Visit();
    Citizen* citizen = SomebodyToTap();
    ASSERT_TRUE(citizen);
    TapOn(*citizen);
    // The tapped citizen stops and speaks within five frames, and has moved on four seconds later.
    EXPECT_EQ(citizen->CurrentBehaviour, Citizen::Behaviour::Idle);
    EXPECT_TRUE(citizen->Owner().GetBelow<Engine::LocalisedText>());
    Frames(240);
    EXPECT_NE(citizen->CurrentBehaviour, Citizen::Behaviour::Idle) << "and goes on";
}

// --- Giving ---

class GenerousCitizens : public Citizens {
protected:
    static constexpr int GIFT = 10;

    // Those whose button is shown are the ones ready to give. Asked anew each time, because a new
    // visit brings new citizens.
    static std::vector<Platform::Button*> Buttons() {
        std::vector<Platform::Button*> shown;
        for (const auto* citizen : Scenes::Get().FindAll<Engine::GenerousCitizen>())
            if (citizen->ButtonHolder->Shown()) shown.push_back(citizen->Button.Get());
        return shown;
    }
    // Loads a second user from storage under the same descriptor, so it tells what was saved and
    // not what is in memory.
    int StoredFirebugs() {
        Engine::User stored(std::make_shared<VornProfile>(manager->GameDefinitions), manager->User->Descriptor);
        stored.Load();
        return stored.Wallet.Currency();
    }
};

TEST_F(GenerousCitizens, GiveOnceAndAgainAfterAWhile) {
    const int before = manager->User->Wallet.Currency();
    Visit();
    ASSERT_EQ(Buttons().size(), 3u);
    Hands::Tap(Buttons().front()->Owner());
    // Four frames are too few for the gift to arrive on screen, but it must already be stored.
    Frames(4);
    EXPECT_EQ(Buttons().size(), 2u);
    EXPECT_EQ(StoredFirebugs(), before + GIFT) << "also for who quits while they fly";
    Frames(240);
    EXPECT_EQ(manager->User->Wallet.Currency(), before + GIFT);
    EXPECT_TRUE(Hands::FindText(std::to_string(before + GIFT)));
    Leave();
    // Leaving and coming back must not shorten the wait.
    Visit();
    EXPECT_EQ(Buttons().size(), 2u);
    Leave();
    // Moves the clock on by exactly the cooldown, after which all three give again.
    Platform::Clock::Get().Set(Platform::DateTime::Now() +
                               GameConfig::TimingValues.MinutesForGenerousCitizenCooldown * Platform::DateTime::MINUTE);
    Visit();
    EXPECT_EQ(Buttons().size(), 3u);
    Hands::Tap(Buttons().front()->Owner());
    Leave();
    // The last gift now lies 400 days in the future. That must not keep the giver waiting until
    // then.
    Platform::Clock::Get().Set(Platform::DateTime::Now() - 400 * Platform::DateTime::DAY);  // it had been ahead
    Visit();
    EXPECT_EQ(Buttons().size(), 3u);
}

// --- On a map ---

TEST_F(Citizens, OnAMapTheyWalkToAndFro) {
    std::vector<Platform::Ref<Object>> places;
    for (const float x : {0.0f, 3.0f, 6.0f}) {
        places.push_back(&Object::Make("Place"));
        places.back()->Transform.SetPosition({x, 0, 0});
    }
    Object& walker = Object::Make("Walker");
    walker.Add<OlvaneMapCharacterMovement>().movementWaypoints = places;
    std::string way;
    for (int i = 0; i < 3000; ++i) {
        Frames(1, 0.02);
        for (std::size_t place = 0; place < places.size(); ++place)
            if (glm::distance(walker.Transform.Position(), places[place]->Transform.Position()) < 0.01f) {
                const char name = static_cast<char>('0' + place);
                if (way.empty() || way.back() != name) way += name;
            }
    }
    EXPECT_TRUE(way.starts_with("0121012")) << way;

    Object& dreamer = Object::Make("Dreamer");
    // Without waypoints it stays where it is but turns about.
    dreamer.Add<OlvaneMapCharacterMovement>();
    Frames(600);
    EXPECT_EQ(dreamer.Transform.Position(), Vector3(0));
    EXPECT_NE(dreamer.Transform.Euler().y, 0);
}
