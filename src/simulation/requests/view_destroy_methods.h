#pragma once

#include <variant>

#include "engine/math/vector.h"
#include "engine/scene/ref.h"

// How the view of an entity disappears. In each case its object is destroyed at the end.
namespace game {

class GameEntityView;

struct InstantDestroyMethod {};

struct DelayDestroyMethod {
    float Delay = 0;
};

// Both times count from the beginning: the view is destroyed after Duration, even if the animation starts later, after
// Delay.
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
