#pragma once

#include <string>

#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace engine {
class Animator;
}

namespace game {

// Switches an animator off when it has been in a certain state for a while, unless the item has an idle animation.
class AnimatorStateDisabler final : public engine::Component {
public:
    static constexpr float kDelay = 3;

    engine::Ref<engine::Animator> Animator;
    std::string State = "Idle";
    RECORD_FROM(engine::Component, AnimatorStateDisabler, Animator, State)

private:
    void OnCreated() override;
    void OnStateEntered(std::string_view state);
    void Disable();

    engine::Tween _pending;
};

}  // namespace game
