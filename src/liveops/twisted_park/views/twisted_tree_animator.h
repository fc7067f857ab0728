/*
 * Declares the part of the tree that plays its animations and swaps its skin and particles.
 */
#pragma once

#include "engine/scene/component.h"
#include "engine/tasks/task.h"

namespace engine {
class Animator;
class Skeleton;
}  // namespace engine

namespace game {

class TwistedTree;
enum class TreeState;

// How the tree looks: asleep, about to wake, or awake.
class TwistedTreeAnimator final : public engine::Component {
public:
    void Init();
    void UpdateState();
    engine::Task<> PlayHealAnimation();
    void ShowCharmed(bool isCharmed);

    RECORD_FROM(engine::Component, TwistedTreeAnimator, _tree, _animator, _skeleton, _charmedParticles,
                _unCharmedParticles, healAnimationDuration)

private:
    engine::Ref<TwistedTree> _tree;
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::Skeleton> _skeleton;
    engine::Ref<engine::Object> _charmedParticles;
    engine::Ref<engine::Object> _unCharmedParticles;
    // In seconds: how long PlayHealAnimation waits before it shows the awake look. A value shorter
    // than the animation would change the skin midway.
    float healAnimationDuration = 0;
    // The state at the last update, compared with the tree's to find a change.
    TreeState _state{};
};

}  // namespace game
