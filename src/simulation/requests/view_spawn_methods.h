#pragma once

#include <functional>
#include <variant>

#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "simulation/entities/entity_ptr.h"

// How an entity's view comes. The rules only name a method; the visual system plays it. Times are seconds, positions
// lie in the world.
namespace engine {
class Component;
}

namespace game {

struct InstantSpawnMethod {};

struct AppearSpawnMethod {
    float Delay = 0;
};

// Out of a merge, once the consumed items have flown together.
struct EmergeSpawnMethod {
    float Delay = 0;
    float Duration = 0;
    bool IsBigMerge = false;
};

struct SemiMergeSpawnMethod {
    float Delay = 0;
};

struct ReappearSpawnMethod {
    float Delay = 0;
    float Duration = 0;
};

struct FlyToPositionSpawnMethod {
    engine::Vector2 StartingPosition;
};

// In an arc.
struct EjectFromSourceMethod {
    engine::Vector2 StartingPosition;
    float Delay = 0;
};

struct SuperWorkerSpawnMethod {
    engine::Vector3 StartPosition;
    engine::Vector3 TargetPosition;
};

struct DeliverySpawnMethod {
    engine::Vector3 Destination;
    engine::Ref<engine::Component> Courier;  // an IViewCourier; without one nothing happens
    std::function<void(const EntityPtr&)> OnDelivered;
};

using ViewSpawnMethod =
    std::variant<InstantSpawnMethod, AppearSpawnMethod, EmergeSpawnMethod, SemiMergeSpawnMethod, ReappearSpawnMethod,
                 FlyToPositionSpawnMethod, EjectFromSourceMethod, SuperWorkerSpawnMethod, DeliverySpawnMethod>;

}  // namespace game
