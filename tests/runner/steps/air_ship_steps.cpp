#include <stdexcept>

#include "engine/scene/object.h"
#include "engine/space/collider.h"
#include "features/air_ships/views/air_ship_service_adapter.h"
#include "features/air_ships/views/air_ship_view.h"
#include "features/air_ships/views/paid_area_view.h"
#include "features/air_ships/views/paid_island_level_object_view.h"
#include "runner/scenario.h"

using namespace engine;

namespace {

// In the middle of the picture. If necessary, moves the view there.
template <class View>
void TapFirst(Scenario& scenario, const std::vector<Ref<View>>& views, const char* what) {
    if (views.empty()) throw std::runtime_error(std::string("there is no ") + what);
    const Object& object = views.front()->Owner();
    const Vector2 middle = object.Get<Collider>()->Offset;
    scenario.Hands.Tap(scenario.Hands.Reach(object.Position() + Vector3(middle)));
}

}  // namespace

STEP("tap airship") { TapFirst(scenario, scenario.Run.Get<game::AirShipServiceAdapter>().AirShipViews, "airship"); }
STEP("tap mooring") { TapFirst(scenario, scenario.Run.Get<game::AirShipServiceAdapter>().PaidIslandViews, "mooring"); }
STEP("tap area offer") {
    TapFirst(scenario, scenario.Run.Get<game::AirShipServiceAdapter>().PurchaseViews, "airship that offers an area");
}
