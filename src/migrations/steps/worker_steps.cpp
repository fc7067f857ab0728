/*
 * Changes how workers and updatables point to their entities. AddSourcesToUpdatables first adds
 * records for running sources that have none, still by cell. BindWorkersByIndex then replaces X
 * and Y in every level by the Index of the entity at that cell, so it must come second.
 */
#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/loggers/i_simple_logger.h"
#include "migrations/old_records.h"
#include "migrations/old_save.h"
#include "migrations/steps/steps.h"

using namespace engine;

namespace game::migration {
namespace {

// The first record of the list with the same "X" and "Y".
const Json* FindAtCellOf(const Json& list, const Json& record) {
    // The given record must have both coordinates. Records in the list may lack them, for instance
    // once they are bound by index, and then simply don't match.
    for (const Json& other : list.AsList()) {
        if (MemberOrNull(other, "X") == record.At("X") && MemberOrNull(other, "Y") == record.At("Y")) return &other;
    }
    return nullptr;
}

bool IsRunningSource(Json& entity) {
    constexpr std::string_view kSources[] = {"AppleSource", "CornSource",     "EggSource",    "PumpkinSource",
                                             "FlaxSource",  "PinetreeSource", "ZooFoodSource"};
    if (!HasId(entity, kSources)) return false;
    const Json* isActive = FindParameter(entity, "IsActive");
    const Json* isFinished = FindParameter(entity, "IsFinished");
    // Both parameters must be present; a source that lacks one doesn't count as running.
    return isActive && *isActive == true && isFinished && *isFinished == false;
}

void AddSourcesOf(Json& level, ISimpleLogger& logger) {
    const Json& workers = level.At("Workers");
    // Records with an EntityIndex have no cell to compare with, so nothing is added once all
    // workers have one. The test also holds for an empty list.
    if (std::ranges::all_of(workers.AsList(), [](const Json& w) { return w.AsObject().Contains("EntityIndex"); })) {
        return logger.Error(level.At("ID").AsText() +
                            " workers already migrated. Ignore if loading 0.11 or newer save");
    }
    Json& updatables = level.At("Updatables");
    for (Json& entity : level.At("Entities").AsList()) {
        // A source with a worker is already covered. The search in updatables includes the records
        // appended by this loop, so a cell isn't added twice.
        if (!IsRunningSource(entity) || FindAtCellOf(workers, entity) || FindAtCellOf(updatables, entity)) continue;
        updatables.AsList().push_back(Json::Object{{"X", entity.At("X")}, {"Y", entity.At("Y")}});
    }
}

void ReplaceCellByIndex(Json& record, Json entityIndex) {
    record.AsObject().Remove("X");
    record.AsObject().Remove("Y");
    record["EntityIndex"] = std::move(entityIndex);
}

bool BindToEntityAtItsCell(Json& record, const Json& level) {
    if (record.AsObject().Contains("EntityIndex")) return true;  // a newer save whose version number is missing
    const Json* entity = FindAtCellOf(level.At("Entities"), record);
    if (!entity) {
        // The message gives Y before X.
        LogError(Format("[Migration] Not found entity with position {0}:{1} for workers", ToInt(record.At("Y")),
                        ToInt(record.At("X"))));
        return false;
    }
    ReplaceCellByIndex(record, entity->At("Index"));
    return true;
}

}  // namespace

// Adds the sources that run without a worker.
bool AddSourcesToUpdatables(OldSave& save) {
    if (!save.Section("GameStates")) return false;
    // The zoo is looked up separately and may be absent; a missing level doesn't make the step
    // return false.
    if (Json* main = save.Level("MainLevel")) AddSourcesOf(*main, save.Logger());
    if (Json* zoo = save.FindLevel("ZooLevel")) AddSourcesOf(*zoo, save.Logger());
    return true;
}

// Workers and updatables referred to an entity by its cell. If an entity isn't found, nothing is changed.
bool BindWorkersByIndex(OldSave& save) {
    Json* levels = save.Section("GameStates");
    if (!levels) return false;
    for (Json& level : levels->AsList()) {
        for (Json& worker : level.At("Workers").AsList()) {
            // An X below 1 marks a worker without an entity: X 0 becomes EntityIndex -1 with no
            // search. Updatables have no such case and must always be found.
            bool isIdle = worker.AsObject().Contains("X") && ToInt(worker.At("X")) < 1;
            if (isIdle) {
                ReplaceCellByIndex(worker, -1);
            } else if (!BindToEntityAtItsCell(worker, level)) {
                return false;
            }
        }
        for (Json& updatable : level.At("Updatables").AsList()) {
            if (!BindToEntityAtItsCell(updatable, level)) return false;
        }
    }
    return true;
}

}  // namespace game::migration
