#pragma once

#include <functional>

#include "engine/scene/component.h"
#include "engine/scene/ref.h"

namespace engine {
class Animator;
class Skeleton;
}  // namespace engine

namespace game {

struct LevelAreaConfig;

// The look and the leaving of the airship that offers an area.
class PaidAreaAnimator final : public engine::Component {
public:
    // Hangs out the banner of the area's map.
    void Init(const LevelAreaConfig& area);
    void Spawn();
    // It flies off and fades.
    void Unlock(std::function<void()> onGone);

    RECORD_FROM(engine::Component, PaidAreaAnimator, flyDelay, flyDuration, fadeDuration, flyDistance, _skeleton,
                _animator)

private:
    float flyDelay = 0;
    float flyDuration = 0;
    float fadeDuration = 0;
    float flyDistance = 0;  // world units
    engine::Ref<engine::Skeleton> _skeleton;
    engine::Ref<engine::Animator> _animator;
};

}  // namespace game
