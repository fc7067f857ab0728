#pragma once

#include <string>
#include <string_view>

#include "engine/math/curve.h"
#include "engine/motion/ease.h"
#include "engine/records/describe.h"

namespace game {

// The look of a merge. Times are in seconds.
struct MergeSystemSettings {
    // While the dragged item is over a valid merge, the group moves towards the drop cell and back: so long each way,
    // and so far.
    float effectDuration = 0;
    float effectLength = 0;
    engine::Ease effectEasing = engine::Ease::Linear;

    // The used items fly together and shrink. When they have arrived, the results appear.
    engine::Ease mergeDestroyEasing = engine::Ease::Linear;
    engine::Curve mergeDestroyCurve;
    bool useDestroyCurve = false;
    float flyTime = 0;
    float collapseTime = 0;
    float emergeTime = 0;
    bool useTeleportAnimation = false;

    // A big merge gives two results or more.
    std::string_view GetOldObjectMergeAnimation(bool /*isBigMerge*/) const { return "anim_merge_object 3"; }
    std::string GetNewObjectMergeAnimation(bool isBigMerge) const {
        return std::string(isBigMerge ? "Merge5_New" : "Merge3_New") + (useTeleportAnimation ? "_2" : "");
    }

    RECORD(MergeSystemSettings, effectDuration, effectLength, effectEasing, mergeDestroyEasing, mergeDestroyCurve,
           useDestroyCurve, flyTime, collapseTime, emergeTime, useTeleportAnimation)
};

}  // namespace game
