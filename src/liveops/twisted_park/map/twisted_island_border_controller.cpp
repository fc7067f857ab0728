#include "liveops/twisted_park/map/twisted_island_border_controller.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/map/twisted_island_visual.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/view/level_cell_view.h"
#include "save/config/world/map_configs.h"
#include "save/sections/twisted_park_data.h"
#include "simulation/game_state.h"

DEFINE_COMPONENT(game::TwistedIslandBorderController)

namespace game {

using namespace engine;

void TwistedIslandBorderController::Construct(ITwistedAreaServiceAdapter& park, TwistedParkDataProvider& data,
                                              GameState& state, IEntityMap& map) {
    _park = &park;
    _data = &data;
    _state = &state;
    _map = &map;
}

bool TwistedIslandBorderController::IsHealed(int areaIndex) const {
    if (_park->IsAllAreasHealed()) return true;
    const TwistedParkData* park = _data->Data.Get();
    return park && std::ranges::count(park->AreasData.HealedAreasIndices, areaIndex) > 0;
}

void TwistedIslandBorderController::CreateBorderParticles() {
    for (const MetaIslandRuntimeAreaData& data : islandVisual->AreaVisualData()) {
        auto area = std::ranges::find(_state->Areas, data.AreaIndex, &Area::Index);
        if (area != _state->Areas.end()) CreateSharedLines(**area, data);
        CreateAuthoredLines(data);
    }
    CreateAuthoredLines(islandVisual->TreeVisualData());
}

// Between two areas, the lines belong to the one with the lower index.
void TwistedIslandBorderController::CreateSharedLines(const Area& area, const MetaIslandRuntimeAreaData& data) {
    for (const LevelCell* cell : area.Cells()) {
        for (Vector2Int side : kNeighborOffsets) {
            const Vector2Int across = cell->Position() + side;
            if (!_map->IsCellExist(across)) continue;
            const Area& neighbour = _map->GetCell(across).Area;
            const bool isTwisted = dynamic_cast<const TwistedLevelAreaConfig*>(neighbour.Config) != nullptr;
            if (isTwisted && area.Index < neighbour.Index) CreateLine(*cell, side, neighbour.Index, data);
        }
    }
}

void TwistedIslandBorderController::CreateAuthoredLines(const MetaIslandRuntimeAreaData& area) {
    for (size_t i = 0; i < area.BorderParticles->size(); ++i) {
        // A copy, because CreateLine adds to the group.
        const std::vector<CellParticles> places = (*area.BorderParticles)[i].CellParticles;
        const int neighbour = (*area.BorderParticles)[i].AdjacentArea;
        for (const CellParticles& place : places)
            CreateLine(_map->GetCell(place.Cell), ToVector(place.Direction), neighbour, area);
    }
}

void TwistedIslandBorderController::CreateLine(const LevelCell& cell, Vector2Int direction, int neighbour,
                                               const MetaIslandRuntimeAreaData& area) {
    auto& line = borderParticles->CopyAs<TwistedBorderParticles>({.Parent = &Owner()});
    auto offset = std::ranges::find(line.OffsetData(), direction, &OffsetData::Direction);
    if (offset == line.OffsetData().end()) return line.Owner().Destroy();
    line.Owner().SetPosition(cell.CellView->Owner().Position() + offset->Offset);
    line.Owner().SetRotation(offset->Rotation.Z);
    line.Owner().Name = Format("BorderParticle_{0}:{1}_{2}->{3}", cell.PosX, cell.PosY, area.AreaIndex, neighbour);

    auto group = std::ranges::find(*area.BorderParticles, neighbour, &BorderParticlesGroup::AdjacentArea);
    if (group == area.BorderParticles->end()) {
        area.BorderParticles->push_back({.AdjacentArea = neighbour});
        group = std::prev(area.BorderParticles->end());
    }
    group->Particles.emplace_back(line);
}

bool TwistedIslandBorderController::IsEdgeOfHealed(const MetaIslandRuntimeAreaData& area,
                                                   const BorderParticlesGroup& group) const {
    return IsHealed(area.AreaIndex) && !IsHealed(group.AdjacentArea);
}

void TwistedIslandBorderController::UpdateBorderParticles(bool isInitialUpdate) {
    for (const MetaIslandRuntimeAreaData& area : islandVisual->AreaVisualData()) {
        for (const BorderParticlesGroup& group : *area.BorderParticles) group.SetState(IsEdgeOfHealed(area, group));
    }
    const bool isDone = isInitialUpdate && _park->IsAllAreasHealed();
    for (const BorderParticlesGroup& group : *islandVisual->TreeVisualData().BorderParticles)
        group.SetState(!isDone && IsHealed(group.AdjacentArea));
}

void TwistedIslandBorderController::TryDisableActiveParticles() {
    for (const MetaIslandRuntimeAreaData& area : islandVisual->AreaVisualData()) {
        for (const BorderParticlesGroup& group : *area.BorderParticles) {
            for (const auto& line : group.Particles) {
                if (line->IsActive()) line->SetState(IsEdgeOfHealed(area, group));
            }
        }
    }
}

void TwistedIslandBorderController::TryDisableTreeActiveParticles() {
    if (!_park->IsAllAreasHealed()) return;
    for (const BorderParticlesGroup& group : *islandVisual->TreeVisualData().BorderParticles) {
        for (const auto& line : group.Particles) {
            if (line->IsActive()) line->SetState(false);
        }
    }
}

}  // namespace game
