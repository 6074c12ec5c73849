#pragma once

#include <boost/describe/enum.hpp>

// What counts in a level. Pegs and zones raise these, the rules count them.
namespace Game::Dezod {

// The names are also the keys of Dezod/Definitions/Events/EventList.
enum class EventType {
    None,  // an objective of this kind is met
    DestroyOrangePeg,
    HitMasque,
    DestroyCloud,
    FreeFirebug,  // one firebug more to play with
    DestroyBomb,
    DestroyFirePeg,
    BombExploded,
    FirebugsDepleted  // raised by no peg: names the text for who has no firebug left
};
BOOST_DESCRIBE_ENUM(EventType, None, DestroyOrangePeg, HitMasque, DestroyCloud, FreeFirebug, DestroyBomb, DestroyFirePeg, BombExploded,
                    FirebugsDepleted)

enum class TriggerEventType { Collision, Death, Trigger, Timed };
BOOST_DESCRIBE_ENUM(TriggerEventType, Collision, Death, Trigger, Timed)

// What a firebug can carry.
enum class FirebugEffectType { None, Fire };
BOOST_DESCRIBE_ENUM(FirebugEffectType, None, Fire)

}  // namespace Game::Dezod
