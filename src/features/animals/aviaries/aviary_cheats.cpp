#include "features/animals/aviaries/aviary_cheats.h"

#include "board/entities/entity_lists.h"
#include "engine/log/log.h"
#include "save/config/entities/zoo_configs.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"

namespace game {

using namespace engine;

namespace {

void Repair(const GameEntity& entity) {
    entity.Get<AviaryComponent>().AvailableUsesCount = entity.ConfigAs<AviaryConfig>().UsesCountBeforeBroke;
    RefreshVisual(entity);
}

}  // namespace

void AviaryCheats::Describe(CheatPage<AviaryCheats>& page) {
    page.Operation("Repair Aviary", &AviaryCheats::RepairAviary, {{"id"}});
    page.Operation("Repair All Aviaries", &AviaryCheats::RepairAllAviaries);
}

void AviaryCheats::RepairAviary(const std::string& id) {
    EntityPtr aviary = FirstWithId(Service<GameState>(), id);
    if (!aviary || !aviary->Has<AviaryComponent>()) return LogError("Can't find aviary with target id");
    Repair(*aviary);
}

void AviaryCheats::RepairAllAviaries() {
    for (const EntityPtr& entity : Service<GameState>().Entities) {
        const auto* aviary = entity->Find<AviaryComponent>();
        if (aviary && aviary->IsBroken()) Repair(*entity);
    }
}

}  // namespace game
