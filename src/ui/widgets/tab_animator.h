#pragma once

#include "engine/scene/component.h"

namespace engine {
class Animator;
class ParticleSystem;
}  // namespace engine

namespace game {

class TabAnimator : public engine::Component {
public:
    void Click();
    // Plays a short movement, to catch the player's eye.
    void PlayBounceAnimation();

    RECORD_FROM(engine::Component, TabAnimator, _bounceParticle, _animator)

private:
    engine::Ref<engine::ParticleSystem> _bounceParticle;
    engine::Ref<engine::Animator> _animator;
};

}  // namespace game
