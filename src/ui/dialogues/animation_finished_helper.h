#pragma once

#include "engine/events/event.h"
#include "engine/scene/component.h"

namespace engine {
class Animator;
}

namespace game {

// Tells when an animation of its animator has called AnimationFinishedHandler.
class AnimationFinishedHelper final : public engine::Component {
public:
    engine::Ref<engine::Animator> Animator;
    engine::Event<> AnimationFinished;

    void AnimationFinishedHandler() { AnimationFinished(); }

    RECORD_FROM(engine::Component, AnimationFinishedHelper, Animator)
};

}  // namespace game
