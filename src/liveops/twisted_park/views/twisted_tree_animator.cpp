/*
 * Shows the tree's state through animator triggers, the skeleton's skin and two sets of particles.
 * It keeps its own copy of the state to notice a change, so TwistedTree must store the new state
 * before it calls in.
 */
#include "liveops/twisted_park/views/twisted_tree_animator.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"
#include "engine/tasks/wait.h"
#include "liveops/twisted_park/views/twisted_tree.h"

DEFINE_COMPONENT(game::TwistedTreeAnimator)

namespace game {

using namespace engine;

void TwistedTreeAnimator::Init() {
    _state = _tree->State();
    if (_state == TreeState::CanHealArea) _animator->SetTrigger("SetReady");
    ShowCharmed(_state != TreeState::UnCharmed);
}

void TwistedTreeAnimator::UpdateState() {
    // Triggers are fired on a change only, since UpdateState also runs when just the item count
    // has moved.
    if (std::exchange(_state, _tree->State()) == _tree->State()) return;
    _animator->SetTrigger(_state == TreeState::CanHealArea ? "DefaultToReady" : "ReadyToDefault");
}

Task<> TwistedTreeAnimator::PlayHealAnimation() {
    Ref<TwistedTreeAnimator> self = this;
    _animator->SetTrigger("PlayHealing");
    co_await Seconds(healAnimationDuration);
    // The component may be destroyed during the wait, so the reference is checked before it is
    // used.
    if (self) ShowCharmed(false);
}

void TwistedTreeAnimator::ShowCharmed(bool isCharmed) {
    _skeleton->SetSkin(isCharmed ? "charmed" : "uncharmed");
    _charmedParticles->SetActive(isCharmed);
    _unCharmedParticles->SetActive(!isCharmed);
}

}  // namespace game
