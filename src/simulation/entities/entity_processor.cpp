/*
 * Carries out the two chains of calls that put entities on the board and take them off. Create and
 * Destroy only note the request and return the helper object; the work starts when the helper
 * calls back into BuildEntity or DestroyEntity. Building goes from the bare entity through the
 * check of its cell, the map, the board's lists and its availability to analytics and the caller's
 * action. Destroying leaves the map first, then the board, then the service for obsolete entities.
 */
#include "simulation/entities/entity_processor.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "map/grid/map_exception.h"
#include "map/i_entity_map.h"
#include "map/place_or_wait.h"
#include "save/sections/obstructed_map_objects_data.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/errors/i_error_handler_service.h"
#include "simulation/entities/board_door.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

EntityPtr EntityBuilder::Build() { return _processor.BuildEntity(Creation); }

void EntityDestroyer::Destroy() { _processor.DestroyEntity(Destruction); }

IEntityBuilder& EntityProcessor::Create(std::string_view id, int x, int y) {
    ExpectBuilder(ProcessorState::Idle);
    _builder.Creation = {std::string(id), {x, y}};
    _builderState = ProcessorState::Building;
    return _builder;
}

EntityPtr EntityProcessor::BuildEntity(EntityCreation creation) {
    ExpectBuilder(ProcessorState::Building);
    _builderState = ProcessorState::Processing;

    EntityPtr entity = _creator.Create(creation.Id, creation.Cell.X, creation.Cell.Y);
    // This comes before the map and the lists are changed, so a taken cell leaves both as they
    // were.
    ThrowIfOriginIsTaken(creation);
    PlaceOrWait(_map, *entity, creation.ForceMapPlacement);
    EnterBoard(_state, entity, std::move(creation.SpawnMethod), creation.DirtyState);
    // Without this step the entity keeps the availability it was constructed with, Available. An
    // obstructed entity is marked as such whatever the map says about its cell.
    if (creation.SetAvailability) {
        entity->SetAvailability(IsObstructed(*entity) ? ObjectAvailability::Obstructed
                                                      : _map.GetAvailability(entity->Position()));
    }
    if (!creation.AnalyticsAction.empty()) {
        _analytics->EntitiesCreatedHandler(entity->Id(), 1, entity->IsActive, creation.AnalyticsAction, {});
    }
    if (creation.ProcessAction) creation.ProcessAction(entity);

    // Not reached when a step above throws. The next Create then logs the unfinished chain and
    // starts afresh.
    _builderState = ProcessorState::Idle;
    return entity;
}

// Looks only at the cell that was asked for, not at the rest of a larger entity's area: for one of
// 2 by 2 cells at 4:7, the cell 5:7 isn't checked here.
void EntityProcessor::ThrowIfOriginIsTaken(const EntityCreation& creation) const {
    EntityPtr found = StandingAt(_state, creation.Cell);
    if (!found) return;

    std::string message = Format(
        "Created entities command: cant add {0} at {1}:{2}.\nFound: {3}\nSearch: Found same entity {4}. Position: {5}",
        creation.Id, creation.Cell.X, creation.Cell.Y, *found, _map.FoundSameEntity(),
        Format("({0}, {1})", _map.SearchPosition().X, _map.SearchPosition().Y));
    LogError(message);
    _errors->SendErrorInfo("adding_entity_at_same_place", "level_cells", message);
    throw MapException(message);
}

// Without loaded data nothing counts as obstructed. The search goes by index, so the entity must
// already have its number.
bool EntityProcessor::IsObstructed(const GameEntity& entity) const {
    return _obstructed.Data && std::ranges::count(_obstructed.Data->ObstructedEntitiesIndices, entity.Index) > 0;
}

IEntityDestroyer& EntityProcessor::Destroy(EntityPtr entity) {
    if (!entity) throw std::invalid_argument("There is no entity to destroy.");
    ExpectDestroyer(ProcessorState::Idle);
    _destroyer.Destruction = {std::move(entity)};
    _destroyerState = ProcessorState::Building;
    return _destroyer;
}

void EntityProcessor::DestroyEntity(EntityDestruction destruction) {
    ExpectDestroyer(ProcessorState::Building);
    _destroyerState = ProcessorState::Processing;

    // Refers to the local copy of the request, which keeps the entity alive to the end of the
    // method, although the board lets go of it on the way.
    const EntityPtr& entity = destruction.Entity;
    // Checked before the map is changed, because LeaveBoard frees the entity's workers and an
    // entity must not be left half removed.
    if (!_state.WorkerGroup) throw std::logic_error("No entity can be destroyed before the level has its workers.");
    _map.RemoveObject(*entity);
    LeaveBoard(_state, entity, std::move(destruction.Method));
    _obsolete->Forget(*entity);
    if (!destruction.AnalyticsAction.empty()) {
        _analytics->EntitiesRemovedHandler(entity->Id(), 1, entity->IsActive, destruction.AnalyticsAction);
    }

    _destroyerState = ProcessorState::Idle;
}

void EntityProcessor::UpdateComponents(GameEntity& entity) { _creator.UpdateComponents(entity); }

// Only logs and then returns, so a chain that starts in the wrong state still runs.
void EntityProcessor::ExpectBuilder(ProcessorState expected) const {
    if (_builderState == expected) return;
    const EntityCreation& last = _builder.Creation;
    LogError(Format("Previous entity creation wasn't finished {0}[{1}:{2}] - {3}", last.Id, last.Cell.X, last.Cell.Y,
                    _builderState));
}

void EntityProcessor::ExpectDestroyer(ProcessorState expected) const {
    if (_destroyerState == expected) return;
    LogError(
        Format("Previous entity destroy wasn't finished {0} - {1}", *_destroyer.Destruction.Entity, _destroyerState));
}

}  // namespace game
