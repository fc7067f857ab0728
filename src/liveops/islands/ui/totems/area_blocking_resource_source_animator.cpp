/*
 * Turns a bubble's hide animation into callbacks, which wait in a list until the clip reports its
 * end or the bubble is disabled.
 */
#include "liveops/islands/ui/totems/area_blocking_resource_source_animator.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::AreaBlockingResourceSourceAnimator)
CLIP_EVENTS(game::AreaBlockingResourceSourceAnimator, OnHidden)

using namespace engine;

namespace game {

void AreaBlockingResourceSourceAnimator::Show() { _animator->Play("Show"); }

void AreaBlockingResourceSourceAnimator::Hide(std::function<void()> onHidden) {
    _onHidden.push_back(std::move(onHidden));
    if (!IsWorking()) return OnHidden();
    // Only the first request starts the clip; later ones join the wait instead of restarting it.
    if (_onHidden.size() == 1) _animator->Play("Hide");
}

void AreaBlockingResourceSourceAnimator::OnHidden() {
    // The list is emptied before the calls, so a callback that calls Hide again adds to a new list
    // and isn't called twice.
    for (const auto& callback : std::exchange(_onHidden, {})) {
        if (callback) callback();
    }
}

}  // namespace game
