#include <stdexcept>

#include "engine/scene/object.h"
#include "features/floating/views/floating_views.h"
#include "map/i_map.h"
#include "runner/scenario.h"

// Floating things move randomly, so a scenario moves the newest one over a cell to meet it.
STEP("blow floating to") {
    const std::vector<game::FloatingView*> views = scenario.Run.Get<game::FloatingViews>().Views();
    if (views.empty()) throw std::runtime_error("nothing floats");
    views.back()->Owner().SetPosition(scenario.Run.Get<game::IMap>().GetWorldPositionByCellIndex(step.Cell()).value());
    scenario.Run.Get<game::FloatingViews>().DriftOn(*views.back());
}
