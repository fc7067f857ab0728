/*
 * Gives the part its own sorting and turns on its animator for the flight, then puts it back under
 * its parent and stops the animator two seconds later.
 */
#include "ui/flights/objects/new_quest_spline_object.h"

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout/frame.h"

DEFINE_COMPONENT(game::NewQuestSplineObject)

namespace game {

using namespace engine;

namespace {

constexpr float kSecondsToSettle = 2;

}  // namespace

void NewQuestSplineObject::OnActivation() {
    // A timer left from the previous landing would otherwise switch the animator off in
    // mid-flight.
    _settling.Kill();
    _canvas->OverrideSorting = true;
    _animator->SetEnabled(true);
}

void NewQuestSplineObject::OnRelease() {
    // The preview may have been destroyed during the flight.
    if (!_parent) return Owner().Destroy();
    Owner().SetParent(_parent.Get(), false);
    Owner().SetLocalScale(kOne3);
    Frame::Of(Owner()).SetAnchoredPosition({});
    _canvas->OverrideSorting = false;
    // The lambda captures the animator's reference rather than this, so it doesn't depend on this
    // object when it runs.
    _settling = After(kSecondsToSettle, [animator = _animator] {
        if (animator) animator->SetEnabled(false);
    });
}

}  // namespace game
