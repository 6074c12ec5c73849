/*
 * Makes the people once in OnCreated() and keeps a Walker for each, which OnFrame() then drives:
 * the agent's real speed sets the animation, and whoever has arrived rests before AnyPlace() gives
 * the next goal.
 */
#include "demo/Crowd.h"

#include "game/characters/CharacterVisuals.h"
#include "platform/core/Random.h"
#include "platform/render/GroundShadow.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

REGISTER_COMPONENT(Crowd)

void Crowd::OnCreated() {
    for (int i = 0; i < count; ++i) {
        // Goes round the templates: with three of them, person 3 gets the first again. There must
        // be at least one if count is above 0.
        Object& person = people[i % people.size()]->Instantiate(&Owner());
        person.Transform.SetPosition(AnyPlace());
        person.Get<Game::Home::CharacterVisuals>()->RandomizeBodyParts();
        person.Add<GroundShadow>();
        auto& agent = person.Add<NavigationAgent>();
        agent.Speed = Random::Get().Range(0.7f, 1.3f);
        // The first rest differs from person to person, so that they don't all set off at once.
        walkers.push_back({&agent, person.Get<Animator>(), Random::Get().Range(0, 2)});
    }
}

void Crowd::OnFrame() {
    for (Walker& walker : walkers) {
        const float speed = glm::length(walker.Agent->Velocity());
        walker.Animator->Set("moveSpeed", speed);
        // The steps keep pace with the way made. Someone standing gets the normal pace, or the
        // animation would freeze.
        walker.Animator->speed = speed > 0.05f ? speed : 1;
        // The rest only runs down once the way is finished.
        if (walker.Agent->HasPath()) continue;
        walker.Rest -= Time::Delta();
        if (walker.Rest > 0) continue;
        walker.Agent->GoTo(AnyPlace());
        walker.Rest = Random::Get().Range(0.5f, 4);
    }
}

Vector3 Crowd::AnyPlace() const {
    // Half the size to each side of this object: a size of 10 gives -5 to 5. The height stays that
    // of the object.
    const float x = Random::Get().Range(-0.5f, 0.5f), z = Random::Get().Range(-0.5f, 0.5f);
    return Owner().Transform.Position() + Vector3(x * size.x, 0, z * size.y);
}
