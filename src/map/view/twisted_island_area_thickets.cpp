/*
 * Shows or hides a fixed list of thicket objects from one condition, computed afresh from the map
 * and the park's save on every call, so callers must run it again after either changes.
 */
#include "map/view/twisted_island_area_thickets.h"

#include <algorithm>

#include "engine/scene/object.h"
#include "map/areas/area.h"
#include "map/map_controller.h"
#include "save/sections/twisted_park_data.h"

namespace game::map_view {

void TwistedIslandAreaThickets::UpdateVisual() const {
    const std::shared_ptr<Area> area = _map.GetArea(_areaIndex);
    const TwistedParkData* park = _park.Data.Get();
    // Missing park data counts as not cleared, so the thickets then depend on the area alone.
    const bool isCleared = park && std::ranges::count(park->AreasData.UnlockedAreasIndices, _areaIndex) > 0;
    for (const auto& thicket : _thickets) thicket->SetActive(area && area->IsRevealed() && !isCleared);
}

}  // namespace game::map_view
