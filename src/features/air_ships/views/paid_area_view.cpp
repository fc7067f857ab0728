#include "features/air_ships/views/paid_area_view.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/air_ships/views/air_ship_service_adapter.h"
#include "features/air_ships/views/paid_area_animator.h"
#include "map/areas/area.h"
#include "save/config/world/map_configs.h"

DEFINE_COMPONENT(game::PaidAreaView)

namespace game {

using namespace engine;

void PaidAreaView::Init(game::Area& area, AirShipServiceAdapter& airShips) {
    Init();
    _area = area.shared_from_this();
    _airShips = &airShips;
    if (!_animator) return;
    _animator->Init(*area.Config);
    _animator->Spawn();
}

void PaidAreaView::Unlock() {
    if (_animator) _animator->Unlock([this] { Destroy(); });
}

void PaidAreaView::Destroy() {
    constexpr float kDelay = 0.1f;
    std::erase_if(_airShips->PurchaseViews, [this](const auto& view) { return view.Get() == this; });
    Owner().DestroyAfter(kDelay);
}

std::string PaidAreaView::Id() const { return _area->Config->Id; }

bool PaidAreaView::IsUnlocked() const { return _area->IsUnlocked(); }

}  // namespace game
