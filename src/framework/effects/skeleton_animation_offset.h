#pragma once

#include "engine/skeleton/skeleton.h"

namespace game {

// Lets a looping skeleton begin at a random moment each time it is shown, so that its copies don't move in step.
class SkeletonAnimationOffset final : public engine::Component {
    void OnEnabled() override;

    engine::Ref<engine::Skeleton> skeletonGraphic;
    float maxLength = 0;

    RECORD_FROM(engine::Component, SkeletonAnimationOffset, skeletonGraphic, maxLength)
};

}  // namespace game
