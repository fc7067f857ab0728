#pragma once

#include <variant>

#include "engine/math/vector.h"
#include "engine/scene/ref.h"

// How an entity's view goes. Each ends with its object destroyed.
namespace game {

class GameEntityView;

struct InstantDestroyMethod {};

struct DelayDestroyMethod {
    float Delay = 0;
};

// Both times count from the start: the view is gone after Duration, whatever the Delay of its animation.
struct DisappearDestroyMethod {
    float Delay = 0;
    float Duration = 0;
};

struct MergeDestroyMethod {
    engine::Vector3 Position;
    float FlyTime = 0;
    float Duration = 0;
    bool IsBigMerge = false;
};

struct SuperWorkerDestroyMethod {
    engine::Ref<GameEntityView> TargetView;
};

struct BuiltHousePartDestroyMethod {
    engine::Ref<GameEntityView> HouseView;
};

struct UpgradeHouseDestroyMethod {
    engine::Ref<GameEntityView> HouseView;
};

struct FlyToAviaryDestroyMethod {
    engine::Ref<GameEntityView> AviaryView;
};

struct RandomResourceSourceDestroyMethod {
    float Duration = 0;
};

using ViewDestroyMethod =
    std::variant<InstantDestroyMethod, DelayDestroyMethod, DisappearDestroyMethod, MergeDestroyMethod,
                 SuperWorkerDestroyMethod, BuiltHousePartDestroyMethod, UpgradeHouseDestroyMethod,
                 FlyToAviaryDestroyMethod, RandomResourceSourceDestroyMethod>;

}  // namespace game
