/*
 * Links a tab's button to the window: a tap opens the tab, and the tab's update reports back here
 * whether it is selected.
 */
#include "features/buildings/decorating/ui/window/decoration_tab_toggle_view_model.h"

#include <utility>

#include "engine/scene/define_component.h"
#include "engine/ui/widgets/image.h"
#include "features/buildings/decorating/ui/window/decoration_window_animator.h"
#include "features/buildings/decorating/ui/window/decoration_window_view_model.h"

DEFINE_COMPONENT(game::DecorationTabToggleViewModel)

namespace game {

using namespace engine;

void DecorationTabToggleViewModel::SetIsSelected(bool isSelected) {
    if (isSelected) _window->TabSprite = _tabImage->Sprite;
    // IsSelected is a plain getter and not a Property, so bindings learn of a change only through
    // this call.
    if (std::exchange(_isSelected, isSelected) != isSelected) OnPropertyChanged("IsSelected");
}

void DecorationTabToggleViewModel::SelectTab() {
    _window->SelectTab(_tag, {});
    _animator->OnSelect();
}

}  // namespace game
