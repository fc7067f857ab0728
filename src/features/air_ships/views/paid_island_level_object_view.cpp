#include "features/air_ships/views/paid_island_level_object_view.h"

#include <utility>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/air_ships/ui/paid_island_view_ui.h"
#include "features/air_ships/views/air_ship_service_adapter.h"
#include "features/air_ships/views/air_ship_view.h"
#include "features/air_ships/views/paid_island_level_object_animator.h"
#include "map/areas/area.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "save/config/world/map_configs.h"
#include "simulation/game_state.h"

DEFINE_COMPONENT(game::PaidIslandLevelObjectView)

namespace game {

using namespace engine;

void PaidIslandLevelObjectView::Construct(AirShipServiceAdapter& airShips, CameraRoot& camera, GameState& state,
                                          Container& container) {
    _airShips = &airShips;
    _camera = &camera;
    _state = &state;
    _container = &container;
}

std::string PaidIslandLevelObjectView::Id() const { return _area->Config->Id; }

void PaidIslandLevelObjectView::Init(game::Area& area) {
    Init();
    _area = area.shared_from_this();
    if (!area.IsUnlocked()) area.Unlocked.Add(*this, [this] { UpdateView(); });
    _ui->Init(*this);
    UpdateView();
}

void PaidIslandLevelObjectView::UpdateView() {
    if (_area->IsUnlocked() && !_airShip) {
        _animator->PlayOpen();
        OnCleanup();
    }
    UpdateAirShip();
}

void PaidIslandLevelObjectView::UpdateAirShip() {
    const AirShipPtr airShip = _airShips->FindAirShip(Id());
    if (!airShip) return;
    if (!_airShip) {
        _airShip = _airShipTemplate->CopyAs<AirShipView>({.Parent = Owner().Parent(), .Injector = _container});
        _airShip->Owner().SetPosition(_airShipAnchor->Position());
        _airShip->SetData(airShip, _airShipAnchor->Position());
        _state->LevelObjectViews.emplace_back(*_airShip);
        _airShips->AirShipViews.push_back(_airShip);
    }
    const ShipState lastState = std::exchange(_lastState, airShip->State);
    if (airShip->State != ShipState::Rewards || lastState == ShipState::Rewards) return;
    _airShip->ReturnShip();
    _camera->FocusController->FocusWhenIdle(*MarkerParent);
}

void PaidIslandLevelObjectView::OnCleanup() {
    if (_area) _area->Unlocked.RemoveAllOf(*this);
}

}  // namespace game
