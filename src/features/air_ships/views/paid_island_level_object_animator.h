#pragma once

#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"

namespace engine {
class Skeleton;
}

namespace game {

// The mooring comes up, and then idles.
class PaidIslandLevelObjectAnimator final : public engine::Component {
public:
    void PlayOpen();

    RECORD_FROM(engine::Component, PaidIslandLevelObjectAnimator, _skeleton)

private:
    engine::Ref<engine::Skeleton> _skeleton;
    engine::Tween _sequence;
};

}  // namespace game
