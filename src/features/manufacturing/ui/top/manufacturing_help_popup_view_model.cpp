/*
 * Passes the help and arrow clicks straight on to the window received in Attach, so Attach has to
 * come before the first click. The help clicks return the window's own task, which lets the caller
 * wait for its end.
 */
#include "features/manufacturing/ui/top/manufacturing_help_popup_view_model.h"

#include "engine/scene/define_component.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"

DEFINE_COMPONENT(game::ManufacturingHelpPopupViewModel)

namespace game {

void ManufacturingHelpPopupViewModel::Attach(ManufacturingPopupViewModel& window) { _window = window; }

// The house itself is not used: one house gives false, two give true. The value is refreshed only
// here, so a change in the number of houses shows after the next call.
void ManufacturingHelpPopupViewModel::SetEntity(const EntityPtr&) {
    CanMoveToNextHouse = _manufacturing->Houses().size() > 1;
}

engine::Task<> ManufacturingHelpPopupViewModel::MainHelpButtonClick() { return _window->MainHelpButtonClick(); }

engine::Task<> ManufacturingHelpPopupViewModel::HouseHelpButtonClick() { return _window->HouseHelpButtonClick(); }

void ManufacturingHelpPopupViewModel::ShowPrevHouseButtonClick() { _window->ShowPrevHouseButtonClick(); }

void ManufacturingHelpPopupViewModel::ShowNextHouseButtonClick() { _window->ShowNextHouseButtonClick(); }

}  // namespace game
