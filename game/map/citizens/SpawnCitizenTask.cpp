/*
 * Builds a citizen out of a person object at the spawn node, with the character's model and a
 * sensor object below it. The model comes first, because without one the task aborts before a
 * person exists. The Citizen component gets its node and sensor before it is activated and handed
 * out as the result.
 */
#include "game/map/citizens/SpawnCitizenTask.h"

#include "game/characters/CharacterPackages.h"
#include "game/characters/CharacterVisuals.h"
#include "game/manager/GameManager.h"
#include "game/map/citizens/CitizenAvoidanceSensor.h"
#include "game/map/citizens/NavigationNode.h"
#include "platform/physics/Body.h"
#include "platform/physics/CapsuleCollider.h"
#include "platform/physics/SphereCollider.h"
#include "platform/render/GroundShadow.h"
#include "platform/scene/ProjectSettings.h"

namespace Game {

using Platform::Object;

// The trigger and the sensor take their reach from the same constant, so a change to it keeps them
// alike.
static CitizenAvoidanceSensor& AddSensor(Object& citizen) {
    constexpr float AVOIDANCE_COLLIDER_RADIUS = 1.72f, AVOIDANCE_COLLIDER_HEIGHT = 1.14f;
    Object& place = Object::Make("Sensor ", &citizen);
    place.Transform.SetLocalPosition({0, AVOIDANCE_COLLIDER_HEIGHT, 0});
    place.Layer = Platform::ProjectSettings::Get().LayerIndex("CitizenAvoidance");
    auto& trigger = place.Add<Platform::SphereCollider>();
    trigger.Radius = AVOIDANCE_COLLIDER_RADIUS;
    trigger.IsTrigger = true;
    place.Add<Platform::Body>().IsKinematic = true;  // without one, triggers don't notice each other
    auto& sensor = place.Add<CitizenAvoidanceSensor>();
    sensor.Range = AVOIDANCE_COLLIDER_RADIUS;
    return sensor;
}

// A small finger must be able to hit somebody who is seen from far away.
static void MakeEasyToTap(const Object& citizen) {
    constexpr float LEAST_RADIUS = 0.6f;
    // Only widens: a radius of 0.3 becomes 0.6, while 0.8 stays. A model without a capsule is left
    // as it is.
    if (auto* body = citizen.GetBelow<Platform::CapsuleCollider>()) body->Radius = std::max(body->Radius, LEAST_RADIUS);
}

void SpawnCitizenTask::RunTask() {
    Object* model = AsGameManager(GameManager()).CharacterPackages->InstantiateCharacter(characterID);
    if (!model) return NotifyAbort("There is no model " + characterID, characterID);
    if (auto* visuals = model->GetBelow<Home::CharacterVisuals>()) visuals->RandomizeBodyParts();
    MakeEasyToTap(*model);

    // The model turns within the citizen, so that what hangs over its head doesn't.
    Object& person = Object::Make(name, parent.Get());
    // The person is placed first, and the model is switched on only after it hangs below.
    person.Transform.SetPosition(SpawnPoint->Owner().Transform.Position());
    model->SetParent(&person, Platform::KeepPose::Local);
    model->SetActive(true);
    auto& shadow = person.Add<Platform::GroundShadow>();
    // Scales the shadow with the person: at a scale of 2 the radius doubles.
    shadow.radius *= person.Transform.Scale().x;
    shadow.anyGround = true;

    auto& citizen = person.Add<Citizen>();
    citizen.CurrentNode = SpawnPoint;
    citizen.Sensor = &AddSensor(person);
    citizen.Activate();
    NotifyResult("Spawned Citizen " + name, &citizen);
}

}  // namespace Game
