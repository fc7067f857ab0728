/*
 * Opens the travel window on a click and keeps the button's badge in step with the indication
 * service, whose event triggers a new reading of the state.
 */
#include "map/travel/ui/map_levels_button_view_model.h"

#include "engine/scene/define_component.h"
#include "map/travel/map_indication_service.h"
#include "map/travel/ui/change_map_level_popup_view_model.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::MapLevelsButtonViewModel)

namespace game {

void MapLevelsButtonViewModel::Construct(IUiManager& windows, MapIndicationService& indications) {
    _windows = &windows;
    _indications = &indications;
}

engine::Task<> MapLevelsButtonViewModel::MapLevelsButtonClick() {
    auto window = co_await _windows->ShowInstanceAsync<ChangeMapLevelPopupViewModel>();
    // The cards are built here, after the window has been shown.
    window->Init();
}

void MapLevelsButtonViewModel::UpdateIndications() { _indications->UpdateIndications(); }

void MapLevelsButtonViewModel::OnStarted() {
    // Changes raised before this point were missed, so the state is also read once right after
    // subscribing.
    _indications->IndicationsUpdated.Add(*this, [this] { UpdateButton(); });
    UpdateButton();
}

void MapLevelsButtonViewModel::UpdateButton() { IsUnexploredLevelExist = _indications->HasIndication(); }

}  // namespace game
