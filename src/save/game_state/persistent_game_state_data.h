#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/time/date_time.h"
#include "save/entities/persistent_game_entity_data.h"
#include "save/game_state/persistent_reward_object_data.h"

namespace game {

struct PersistentLevelAreaData {
    int Index = 0;
    bool IsRevealed = false;
    bool IsUnlocked = false;
    RECORD(PersistentLevelAreaData, Index, IsRevealed, IsUnlocked)
};

struct PersistentWorkerData {
    static constexpr int kIdle = -1;

    int EntityIndex = kIdle;
    RECORD(PersistentWorkerData, EntityIndex)
};

struct PersistentSuperWorkerTasksData {
    int TargetX = 0;
    int TargetY = 0;
    int WorkerX = 0;
    int WorkerY = 0;
    float WorkerResultTime = 0;
    float RestWork = 0;     // the seconds that the job has yet to take off the target
    engine::DateTime Date;  // when it was saved, in local time
    RECORD(PersistentSuperWorkerTasksData, TargetX, TargetY, WorkerX, WorkerY, WorkerResultTime, RestWork, Date)
};

// An entity to create when the level is next loaded.
struct PersistentEntitySpawnRequest {
    std::string ID;
    bool RequireUnique = false;  // only if the level has no entity with this id
    int X = 0;
    int Y = 0;
    RECORD(PersistentEntitySpawnRequest, ID, RequireUnique, X, Y)
};

// The saved world of one map level.
struct PersistentGameStateData {
    std::string ID;
    int64_t Tick = 0;  // the two clocks, as the ticks of a DateTime
    int64_t EnergyUpdateTime = 0;
    int EntityIndex = 0;
    int RewardObjectIndex = 0;
    std::vector<PersistentGameEntityData> Entities;
    std::vector<PersistentWorkerData> Workers;
    std::vector<PersistentSuperWorkerTasksData> SuperWorkerTasks;
    std::vector<PersistentWorkerData> Updatables;
    std::vector<PersistentLevelAreaData> Areas;
    std::vector<PersistentRewardObjectData> RewardObjects;
    std::vector<int> AreasToMigrate;  // their configured entities are created again at the next load
    std::vector<PersistentEntitySpawnRequest> EntitiesToSpawn;
    RECORD(PersistentGameStateData, ID, Tick, EnergyUpdateTime, EntityIndex, RewardObjectIndex, Entities, Workers,
           SuperWorkerTasks, Updatables, Areas, RewardObjects, AreasToMigrate, EntitiesToSpawn)
};

// The section "GameStates": engine::FromJson<PersistentGameStates>(text).
using PersistentGameStates = std::vector<PersistentGameStateData>;

}  // namespace game
