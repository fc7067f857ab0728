/*
 * Searches the map, area by area and cell by cell, for entities with the first generator id of the
 * current variant. An available one ends the search at once; otherwise the first match of any kind
 * is the answer.
 */
#include "liveops/twisted_park/healing/park_source.h"

#include <string>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

EntityPtr FindParkSource(const GameState& state, const ITwistedParkVariantService& variants) {
    const std::vector<std::string>& ids = variants.GeneratorIds();
    const std::string id = ids.empty() ? "" : ids.front();
    EntityPtr first;
    for (const auto& area : state.Areas) {
        for (const LevelCell* cell : area->Cells()) {
            GameEntity* entity = cell->Entity();
            if (!entity || entity->Id() != id) continue;
            if (entity->IsAvailable()) return entity->Shared();
            // Kept only as a fallback, because an available source may still follow in a later
            // cell or area. Later matches don't replace it, so the order of the areas decides.
            if (!first) first = entity->Shared();
        }
    }
    if (!first) LogError(Format("Can't find twisted generator with id '{0}'", id));
    return first;
}

}  // namespace game
