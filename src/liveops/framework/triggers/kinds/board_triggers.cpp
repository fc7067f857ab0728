/*
 * Holds the trigger conditions that depend on the board: busy workers, a lack of empty cells, and
 * numbers of entities in a certain state. Init subscribes each trigger to the events that may
 * change its answer, and such an event starts a check through ProcessTriggers. The events only say
 * when to look, since the counts are taken from the game state at the time of the check.
 */
#include "liveops/framework/triggers/kinds/board_triggers.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "board/entities/entity_lists.h"
#include "board/merging/merge.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/catalogue/production_events.h"
#include "map/i_map.h"
#include "map/levels/map_level_service.h"
#include "simulation/components/producer_components.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker_group.h"

namespace game {

namespace {

ptrdiff_t CountAvailable(const GameState& state, auto counts) {
    // Availability is tested first, so the given condition is asked only about available entities.
    return std::ranges::count_if(state.Entities,
                                 [&](const EntityPtr& entity) { return entity->IsAvailable() && counts(*entity); });
}

// Null for an entity that isn't a generator, and for a generator whose timer runs.
const SourceGeneratorComponent* AsStoppedGenerator(const GameEntity& entity) {
    bool isGenerator = IsMineType(entity.Type) || entity.Type == EntityType::ProductSourceGenerator;
    // The type test has to come first: it keeps Get from being called on other entities, which may
    // not have this component.
    if (!isGenerator || entity.Get<ManualUpdatableComponent>().IsActive) return nullptr;
    return entity.Find<SourceGeneratorComponent>();
}

}  // namespace

void NoFreeWorkersTrigger::Init() { ProcessOn<NoFreeWorkersEvent>(); }

bool NoFreeWorkersTrigger::Holds() const {
    // Having no workers at all doesn't count as having no free ones, and without a worker group
    // the condition fails before the group is used.
    return _levels.GetWorkerCount() >= 1 && _state.WorkerGroup && !_state.WorkerGroup->GetFreeWorker();
}

void NotEnoughSpaceTrigger::Init() { ProcessOn<LevelFreeCellsChangedEvent>(); }

bool NotEnoughSpaceTrigger::Holds() const { return _map.GetEmptyCellCount() == 0; }

void EntityCountChangedTrigger::Init() {
    auto process = [this] { ProcessTriggers(); };
    // One entity with the target's id is enough, so creations and merges that don't involve it
    // start no check.
    auto holdsOne = [this](const Entities& entities) {
        return std::ranges::count(entities, _target.Id, &GameEntity::Id) > 0;
    };
    _events.Get<EntitiesCreatedEvent>().Filter(holdsOne).Subscribe(process).AddTo(_subscriptions);
    _events.Get<MergeEvent>()
        .Filter([holdsOne](const Merge& merge) { return holdsOne(merge.ForGood()); })
        .Subscribe(process)
        .AddTo(_subscriptions);
    _events.Get<EntityDestroyedEvent>()
        .Filter([this](const std::string& id) { return id == _target.Id; })
        .Subscribe(process)
        .AddTo(_subscriptions);
    // Has no filter, unlike the subscriptions above, so it starts a check even if no entity with
    // the target's id has changed.
    ProcessOn<OfferAwaitingTriggerEvent>();
}

int EntityCountChangedTrigger::CurrentAmount() const { return CountOnBoard(_state, _target.Id); }

void InactiveObjectsCountTrigger::Init() { ProcessOn<MergeEvent, EntityActivatedEvent>(); }

bool InactiveObjectsCountTrigger::Holds() const {
    // Once true, it stays true. With a range of 3 or more, three inactive entities make it hold,
    // and it goes on holding after one of them is activated and two are left. This works because
    // the base class replaces the stored answer only after Holds() returns.
    return Completed() ||
           _range.Contains(CountAvailable(_state, [](const GameEntity& entity) { return !entity.IsActive; }));
}

void InactiveEntityWithLevelAppearTrigger::Init() { ProcessOn<MergeEvent, SourceUsedEvent>(); }

bool InactiveEntityWithLevelAppearTrigger::Holds() const {
    return _wanted.Range.Contains(CountAvailable(_state, [this](const GameEntity& entity) {
        // A stopped generator is judged by its timeout alone, and its level isn't compared with
        // the wanted one.
        if (const SourceGeneratorComponent* generator = AsStoppedGenerator(entity)) return generator->IsOnTimeout;
        // A stub has to be one step below the wanted level in its chain: for a wanted level of 5,
        // GetLevelInChain must give 4.
        return entity.Type == EntityType::Stub && !entity.IsActive &&
               _chains.GetLevelInChain(entity.Id()) + 1 == _wanted.Level;
    }));
}

void HasObjectsWithMaxLevelTrigger::Init() {
    ProcessOn<MergeEvent, SourceUsedEvent, EntityActivatedEvent, EntitiesBecomeAvailableEvent>();
}

bool HasObjectsWithMaxLevelTrigger::Holds() const {
    return _wanted.Range.Contains(CountAvailable(_state, [this](const GameEntity& entity) {
        // The component is read only for active resource sources. Its MaxLevel must equal the
        // wanted level, so a higher one doesn't count.
        return IsResourceSourceType(entity.Type) && entity.IsActive &&
               entity.Get<ResourceSourceComponent>().MaxLevel == _wanted.Level;
    }));
}

void HasCompletedSourceGeneratorTrigger::Init() { ProcessOn<SourceGeneratorFinished>(); }

bool HasCompletedSourceGeneratorTrigger::Holds() const {
    auto isCompleted = [](const GameEntity& entity) {
        const SourceGeneratorComponent* generator = AsStoppedGenerator(entity);
        // A generator on timeout is stopped as well, so a stopped timer alone doesn't mean that it
        // is completed. It must also be past its timeout and on its last level.
        return generator && !generator->IsOnTimeout && generator->IsOnLastLevel();
    };
    return CountAvailable(_state, isCompleted) > 0;
}

}  // namespace game
