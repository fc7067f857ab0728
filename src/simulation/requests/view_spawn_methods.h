#pragma once

#include <functional>
#include <variant>

#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "simulation/entities/entity_ptr.h"

// How the view of an entity appears. Rules only choose a method; the visual system plays it. Times are in seconds,
// positions in world units.
namespace engine {
class Component;
}

namespace game {

struct InstantSpawnMethod {};

struct AppearSpawnMethod {
    float Delay = 0;
};

// The result of a merge, which appears when the used items have flown together.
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

// Flies out of its source in an arc.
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
    engine::Ref<engine::Component> Courier;  // must be an IViewCourier; if null, nothing happens
    std::function<void(const EntityPtr&)> OnDelivered;
};

using ViewSpawnMethod =
    std::variant<InstantSpawnMethod, AppearSpawnMethod, EmergeSpawnMethod, SemiMergeSpawnMethod, ReappearSpawnMethod,
                 FlyToPositionSpawnMethod, EjectFromSourceMethod, SuperWorkerSpawnMethod, DeliverySpawnMethod>;

}  // namespace game
