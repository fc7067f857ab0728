/*
 * Puts an entity on the board and writes the state of a completed building straight into its
 * components, so no construction has to be played through.
 */
#include "support/game/house_stage.h"

#include "board/chains/entity_chain_service.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/board_stage.h"
#include "support/game/game_run.h"

using namespace game;

EntityPtr PutHouse(GameRun& run, engine::Vector2Int cell, std::string_view id, int rank, int slots) {
    EntityPtr entity = PutEntity(run, cell, id);
    auto& house = entity->Get<HouseComponent>();
    house.ElementCount = house.MaxElementCount;
    house.IsBuilt = house.IsBuiltRewardReceived = entity->IsActive = true;
    house.Rank = rank;
    entity->Get<ManufacturingComponent>().ProductionSlotCount = slots;
    run.Get<EntityChainService>().AddExploredEntity(entity->Id());
    // The fields above are set directly, so the entity is marked by hand, before the frame that
    // follows.
    run.Get<GameState>().DirtyStates.Add(entity, EntityDirtyState::Update);
    run.Frames(1);
    return entity;
}
