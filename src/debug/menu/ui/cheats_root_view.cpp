/*
 * Updates the activator each time it is updated itself, but only while the menu's screen is
 * inactive, so an open menu isn't activated again.
 */
#include "debug/menu/ui/cheats_root_view.h"

#include "debug/menu/ui/cheat_screen_view.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::CheatsRootView)

namespace game {

using namespace engine;

void CheatsRootView::Initialize(CheatScreenView& view, CheatActivator* activator) {
    _view = view;
    _activator = activator;
}

void CheatsRootView::OnUpdate() {
    if (_activator && !_view->IsActive()) _activator->Update();
}

}  // namespace game
