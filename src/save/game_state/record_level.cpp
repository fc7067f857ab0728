/*
 * Brings the saved record of a level up to date with the running game. Entities are recorded by
 * their changes: the dirty list tells which records to remove, add or update, and is then emptied.
 * Workers, tasks, areas and reward objects are written anew each time. All references to entities
 * are checked against one EntitiesInLevel, built at the start, so the level's entities must not
 * change during the recording.
 */
#include "save/game_state/record_level.h"

#include <algorithm>
#include <unordered_map>

#include "engine/log/log.h"
#include "map/areas/area.h"
#include "save/game_state/persistent_game_state_data.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/workers/super_worker_task.h"
#include "simulation/workers/worker_group.h"

namespace game {

namespace {

// Tells which entities are still in the level. If the record referred to any other, every later load would fail.
class EntitiesInLevel {
public:
    explicit EntitiesInLevel(const Entities& entities) {
        _sorted.reserve(entities.size());
        for (const EntityPtr& entity : entities) _sorted.push_back(entity.get());
        // Sorted by address, so that Has can use a binary search.
        std::ranges::sort(_sorted);
    }
    // A null entity is in no level, so a worker without an assignment needs no check of its own.
    bool Has(const EntityPtr& entity) const { return std::ranges::binary_search(_sorted, entity.get()); }

private:
    std::vector<const GameEntity*> _sorted;
};

// Marks the entities whose time passes without another change. Unless this runs before
// RecordEntities, their records would keep the time left from an earlier save.
void MarkRunningTimers(GameState& state, const EntitiesInLevel& level) {
    for (const EntityPtr& entity : state.Entities) {
        if (entity->Has<TemporaryEntityComponent>()) state.DirtyStates.Add(entity, EntityDirtyState::Update);
    }
    if (!state.WorkerGroup) return;
    for (const auto* list : {&state.WorkerGroup->Updatables, &state.WorkerGroup->Workers}) {
        for (const auto& worker : *list) {
            if (level.Has(worker->AssignedEntity))
                state.DirtyStates.Add(worker->AssignedEntity, EntityDirtyState::Update);
        }
    }
}

void RemoveEntityRecord(std::vector<PersistentGameEntityData>& records, const GameEntity& entity, bool isInLevel) {
    auto record = std::ranges::find(records, entity.Index, &PersistentGameEntityData::Index);
    // A missing record is only logged, and the rest of the level is still saved.
    if (record == records.end()) return engine::LogError("Missing entity data to remove: " + entity.ToText());
    records.erase(record);
    if (isInLevel) engine::LogInfo("Entity " + entity.ToText() + " exists with Remove state");
}

void RecordEntities(std::vector<PersistentGameEntityData>& records, EntityDirtyCollection& dirty,
                    const EntitiesInLevel& level, IEntityCreator& creator) {
    // The removals come first, so that they can't remove the record of a newer entity with the same index.
    std::vector<const EntityDirtyEntry*> changed;
    for (auto entry = dirty.List().rbegin(); entry != dirty.List().rend(); ++entry) {
        bool isInLevel = level.Has(entry->Entity);
        // An entity that has left the level loses its record whatever its state says, even if it
        // was only marked as updated.
        if (isInLevel && entry->State != EntityDirtyState::Remove) {
            changed.push_back(&*entry);
        } else {
            RemoveEntityRecord(records, *entry->Entity, isInLevel);
        }
    }

    constexpr size_t kNoRecord = SIZE_MAX;
    // Finds the places of all changed entities in one pass over the records, in place of a search
    // for each. This must wait until the removals are done, since they shift the places. If an
    // index occurs twice, its first record counts.
    std::unordered_map<int, size_t> placeByIndex;
    for (const EntityDirtyEntry* entry : changed) placeByIndex[entry->Entity->Index] = kNoRecord;
    for (size_t place = 0; place < records.size(); ++place) {
        auto wanted = placeByIndex.find(records[place].Index);
        if (wanted != placeByIndex.end() && wanted->second == kNoRecord) wanted->second = place;
    }

    for (const EntityDirtyEntry* entry : changed) {
        const GameEntity& entity = *entry->Entity;
        size_t place = placeByIndex[entity.Index];
        if (place == kNoRecord) {
            // Adding at the end may move the records in memory but leaves their places valid,
            // which is why places are kept and not pointers.
            records.push_back(creator.Convert(entity));
        } else if (entry->State == EntityDirtyState::Add) {
            // A new entity can meet an old record with its index. It replaces that record as a
            // whole, so no values of the old one are left.
            records[place] = creator.Convert(entity);
        } else {
            creator.UpdatePersistent(records[place], entity);
        }
    }
    // Unchanged entities aren't written again, so the next call must get the same record that
    // these changes went into.
    dirty.Clear();
}

void RecordWorkers(PersistentGameStateData& record, const GameState& state, const EntitiesInLevel& level) {
    record.Workers.clear();
    record.Updatables.clear();
    if (!state.WorkerGroup) return;
    for (const auto& worker : state.WorkerGroup->Workers) {
        bool isBusy = level.Has(worker->AssignedEntity);
        // Each worker gets an entry, with -1 for an idle one, so the list keeps the number and
        // order of the workers. The timers below are listed only while their entity is in the
        // level.
        record.Workers.push_back({isBusy ? worker->AssignedEntity->Index : PersistentWorkerData::kIdle});
    }
    for (const auto& timer : state.WorkerGroup->Updatables) {
        if (level.Has(timer->AssignedEntity)) record.Updatables.push_back({timer->AssignedEntity->Index});
    }
}

void RecordSuperWorkers(PersistentGameStateData& record, const GameState& state, const EntitiesInLevel& level,
                        engine::DateTime localNow) {
    record.SuperWorkerTasks.clear();
    for (const auto& task : state.SuperWorkerTasks) {
        // A task needs both of its entities, so it is dropped as soon as one has left the level.
        if (!level.Has(task->WorkerEntity) || !level.Has(task->TargetEntity)) continue;
        const GameEntity& target = *task->TargetEntity;
        // The entities are named by their positions and not by index. RestWork is the target's
        // time left minus the time it shall have after the job: with 100 seconds left and a result
        // of 70, it is 30.
        record.SuperWorkerTasks.push_back({
            .TargetX = target.X(),
            .TargetY = target.Y(),
            .WorkerX = task->WorkerEntity->X(),
            .WorkerY = task->WorkerEntity->Y(),
            .WorkerResultTime = task->WorkerResultTime,
            .RestWork = target.Get<IUpdatableEntity>().TimeLeft - task->TargetResultTime,
            .Date = localNow,
        });
    }
}

}  // namespace

// Doesn't set the record's ID; GameStateLoader does that after the call.
void RecordLevel(PersistentGameStateData& record, GameState& state, IEntityCreator& creator,
                 engine::DateTime localNow) {
    EntitiesInLevel level(state.Entities);
    MarkRunningTimers(state, level);
    RecordEntities(record.Entities, state.DirtyStates, level, creator);
    RecordWorkers(record, state, level);
    RecordSuperWorkers(record, state, level, localNow);

    record.Areas.clear();
    for (const auto& area : state.Areas) record.Areas.push_back({area->Index, area->IsRevealed(), area->IsUnlocked()});

    record.RewardObjects.clear();
    for (const auto& object : state.RewardObjects) {
        engine::Vector2 position = object->Position();
        record.RewardObjects.push_back({object->Index, object->Rewards, position.X, position.Y, object->ViewType});
    }

    // The timers' seconds count from this tick, so it has to be taken in the same call as the
    // entities.
    record.Tick = state.TickTime.Ticks();
    record.EnergyUpdateTime = state.LastEnergyUpdateTime.Ticks();
    record.EntityIndex = state.EntityIndex;
    record.RewardObjectIndex = state.RewardObjectIndex;
    // Areas and entities that still wait for the next load are copied, so that they outlast this
    // save.
    record.AreasToMigrate = state.AreasToMigrate;
    record.EntitiesToSpawn = state.EntityMigrationRequests;
}

}  // namespace game
