/*
 * Decides whether a control reacts, by asking the groups from its object upwards, and how far it
 * takes pointers.
 */
#include "engine/ui/control.h"

#include "engine/records/define.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/layout/frame.h"

DEFINE_RECORD(engine::Control)

namespace engine {

void Control::OnCreated() { Frame::Of(Owner()); }

bool Control::IsInteractable() const {
    if (!IsWorking()) return false;
    for (const Object* object = &Owner(); object; object = object->Parent()) {
        const CanvasGroup* group = object->Get<CanvasGroup>();
        if (!group || !group->IsEnabled()) continue;
        if (!group->Interactable) return false;
        // Comes after the group's own lock, which therefore still counts.
        if (group->IgnoreParentGroups) break;
    }
    return true;
}

// With Reach 10, an area of 40 by 40 becomes 60 by 60.
Rect Control::TouchArea(const Rect& area) const { return Insets{-Reach, -Reach, -Reach, -Reach}.Inside(area); }

}  // namespace engine
