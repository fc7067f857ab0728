/*
 * Switches the window's objects to those of the open tab and triggers its animations.
 */
#include "features/buildings/decorating/ui/window/decoration_window_animator.h"

#include <algorithm>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"

DEFINE_RECORD(game::DecorationWindowAnimator::TaggedObject)
DEFINE_COMPONENT(game::DecorationWindowAnimator)

namespace game {

using namespace engine;

void DecorationWindowAnimator::Init(DecorationTag tag) {
    if (std::exchange(_shownTag, tag) == tag) return;
    for (const TaggedObject& entry : _objects) {
        // Looks through the whole list for each object. With entries for Zoo and then Main on one
        // object, a test of the entry's own tag would hide it again on the Zoo tab.
        auto showsIt = [&](const TaggedObject& other) { return other.Tag == tag && other.Object == entry.Object; };
        entry.Object->SetActive(std::ranges::any_of(_objects, showsIt));
    }
}

void DecorationWindowAnimator::OnSelect() { _animator->SetTrigger("Select"); }

void DecorationWindowAnimator::OnClose() {
    _animator->SetTrigger("Close");
    // Lets the next Init set the objects even if the same tab is opened again.
    _shownTag.reset();
}

}  // namespace game
