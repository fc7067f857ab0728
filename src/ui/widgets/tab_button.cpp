/*
 * Reports the button's clicks to the tab group. Init must come first, because it stores the group
 * and subscribes to the clicks.
 */
#include "ui/widgets/tab_button.h"

#include "engine/scene/define_component.h"
#include "engine/ui/widgets/button.h"
#include "ui/widgets/tab_group.h"

DEFINE_COMPONENT(game::TabButton)

namespace game {

void TabButton::Init(TabGroup& group) {
    _group = group;
    _button->Clicked.Add(*this, [this] { OnClick(); });
}

void TabButton::OnClick() { _group->SelectTab(*this); }

}  // namespace game
