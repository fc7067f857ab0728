#pragma once

#include <string>
#include <string_view>

#include "engine/math/curve.h"
#include "engine/motion/ease.h"
#include "engine/records/describe.h"

namespace game {

// How a merge looks. Times are seconds.
struct MergeSystemSettings {
    // While a valid merge is hovered, the group leans towards the drop cell: this long each way, and this far.
    float effectDuration = 0;
    float effectLength = 0;
    engine::Ease effectEasing = engine::Ease::Linear;

    // The consumed items fly together and collapse; after the flight the results emerge.
    engine::Ease mergeDestroyEasing = engine::Ease::Linear;
    engine::Curve mergeDestroyCurve;
    bool useDestroyCurve = false;
    float flyTime = 0;
    float collapseTime = 0;
    float emergeTime = 0;
    bool useTeleportAnimation = false;

    // A big merge has two results or more.
    std::string_view GetOldObjectMergeAnimation(bool /*isBigMerge*/) const { return "anim_merge_object 3"; }
    std::string GetNewObjectMergeAnimation(bool isBigMerge) const {
        return std::string(isBigMerge ? "Merge5_New" : "Merge3_New") + (useTeleportAnimation ? "_2" : "");
    }

    RECORD(MergeSystemSettings, effectDuration, effectLength, effectEasing, mergeDestroyEasing, mergeDestroyCurve,
           useDestroyCurve, flyTime, collapseTime, emergeTime, useTeleportAnimation)
};

}  // namespace game
