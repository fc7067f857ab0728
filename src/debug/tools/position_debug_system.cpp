#include "debug/tools/position_debug_system.h"

#include <algorithm>
#include <unordered_map>
#include <unordered_set>

#include "debug/debug_mode.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/utils/colored.h"
#include "map/grid/level.h"
#include "map/grid/placeholder_object.h"
#include "map/map_controller.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/workers/super_worker_task.h"

namespace game {

using namespace engine;

namespace {

std::string CellText(Vector2Int cell) { return Format("{0}:{1}", cell.X, cell.Y); }

std::string WithCell(const IMapObject* object) {
    return object ? Format("{0} {1}", *object, CellText(object->Position())) : "nothing";
}

Vector2Int CellOf(const PersistentGameEntityData& record) { return {record.X, record.Y}; }

// An obstructed entity may share its cell with another object until it gets its own.
bool IsWaiting(const IMapObject& object) { return object.Availability() == ObjectAvailability::Obstructed; }

// Returns false when the problem is in the list already. With `perCell`, only if it was added for the present cell.
template <class Problems>
bool Record(Problems& problems, IMapObject& object, bool perCell) {
    auto isIt = [&](const auto& known) {
        return known.Entity.get() == &object && (!perCell || known.Cell == object.Position());
    };
    if (std::ranges::any_of(problems, isIt)) return false;
    problems.push_back({object.shared_from_this(), object.Position()});
    return true;
}

// Starts at the end. `isOver` writes into the log itself.
template <class Problems, class IsOver>
void Forget(Problems& problems, IsOver isOver) {
    for (size_t i = problems.size(); i-- > 0;) {
        if (isOver(problems[i])) problems.erase(problems.begin() + i);
    }
}

bool ReportGone(std::string_view what, const std::string& was) {
    LogError(Format("{0}. Was: {1}", what, Colored(was, "blue")));
    return true;
}

}  // namespace

std::string PositionDebugSystem::MisplacedEntityData::ToText() const {
    return Format("{0} {1}", *Entity, CellText(Cell));
}

void PositionDebugSystem::DoUpdate(float) {
    if (!_debugMode || !_debugMode->ChecksPositions) return;
    size_t fingerprint = Fingerprint();
    if (std::exchange(_checkedFingerprint, fingerprint) == fingerprint) return;

    VerifyStateEntities();
    VerifyMapObjects();
    if (IsSaved()) VerifyPersistentEntities();
    TryCleanupFixesEntities();
}

size_t PositionDebugSystem::Fingerprint() const {
    Level& level = _map.Level();
    size_t sum = level.Objects().size() * 2 + _state.SuperWorkerTasks.size() * 1021 + IsSaved();
    for (const EntityPtr& shared : _state.Entities) {
        GameEntity& entity = *shared;
        int x = entity.X(), y = entity.Y();
        const IMapObject* standing = level.IsCellExist({x, y}) ? level.GetObject({x, y}) : nullptr;
        sum = sum * 31 + ((entity.Index * size_t{1021} + x) * 1021 + y) * 2 + (standing == &entity);
    }
    if (const PersistentGameStateData* saved = _loader.LevelData()) {
        for (const auto& record : saved->Entities)
            sum = sum * 31 + (record.Index * size_t{1021} + record.X) * 1021 + record.Y;
    }
    return sum;
}

bool PositionDebugSystem::IsSaved() const { return _loader.LevelData() && !_state.NeedsSaving(); }

void PositionDebugSystem::VerifyStateEntities() {
    std::unordered_map<int, int> countByCell;
    auto key = [](Vector2Int cell) { return cell.X * 0x10000 + cell.Y; };
    for (const EntityPtr& entity : _state.Entities) ++countByCell[key(entity->Position())];

    for (const EntityPtr& entity : _state.Entities) {
        if (IsWaiting(*entity) || IsSuperWorkerAtWork(*entity)) continue;
        Vector2Int cell = entity->Position();
        auto report = [&](std::string_view problem, const IMapObject* other) {
            LogError(Format("Found entity {0} with position {1} but {2} {3}", *entity, Colored(CellText(cell), "red"),
                            problem, Colored(WithCell(other), "green")),
                     entity->View ? entity->View->Owner().Name : "");
        };
        if (!IsOnItsCell(*entity) && Record(_misplacedEntities, *entity, true))
            report("map contains", _map.IsCellExist(cell) ? _map.GetObjectOnCell(cell) : nullptr);
        const GameEntity* other = countByCell[key(cell)] > 1 ? OtherEntityOn(cell, *entity) : nullptr;
        if (other && Record(_doubledEntities, *entity, true)) report("there's another entity", other);
    }
}

void PositionDebugSystem::VerifyMapObjects() {
    std::unordered_set<const IMapObject*> inState;
    for (const EntityPtr& entity : _state.Entities) inState.insert(entity.get());

    for (const auto& object : _map.Level().Objects()) {
        auto keepsWorkersCell = [&](const auto& task) {
            return dynamic_cast<PlaceholderObject*>(object.get()) &&
                   task->WorkerEntity->Position() == object->Position();
        };
        if (inState.contains(object.get()) || std::ranges::any_of(_state.SuperWorkerTasks, keepsWorkersCell)) continue;
        if (!Record(_nonEntities, *object, false)) continue;
        LogError(Format("Found {0} entity {1} at {2}", object->AsEntity() ? "non-GameState" : "not game", *object,
                        CellText(object->Position())));
    }
}

void PositionDebugSystem::VerifyPersistentEntities() {
    const std::vector<PersistentGameEntityData>& records = _loader.LevelData()->Entities;
    if (records.size() != _state.Entities.size()) {
        LogError(Format("Some entities unsaved: GameState count = {0}. Data count = {1}", _state.Entities.size(),
                        records.size()));
    }

    std::unordered_map<int, const PersistentGameEntityData*> unmatched;
    for (const auto& record : records) unmatched.emplace(record.Index, &record);
    for (const EntityPtr& entity : _state.Entities) {
        auto found = unmatched.extract(entity->Index);
        if ((found && CellOf(*found.mapped()) == entity->Position()) || !Record(_unsavedEntities, *entity, false))
            continue;
        LogError(found ? Format("Entity saved incorrectly. Entity: {0}. Saved: {1}", *entity, *found.mapped())
                       : Format("Entity not saved: {0}", *entity));
    }
    for (const auto& record : records) {
        if (!unmatched.contains(record.Index)) continue;
        if (std::ranges::count(_extraSavedEntities, record.Index, &PersistentGameEntityData::Index) > 0) continue;
        _extraSavedEntities.push_back(record);
        LogError(Format("Non-existent entity saved: {0}", record));
    }
}

void PositionDebugSystem::TryCleanupFixesEntities() {
    Forget(_misplacedEntities, [this](const MisplacedEntityData& known) {
        if (!IsInState(known.Entity.get())) return true;
        if (!IsOnItsCell(*known.Entity)) return false;
        LogError("Entity position fixed itself. Was: " + Colored(CellText(known.Cell), "blue") +
                 " Now: " + Colored(CellText(known.Entity->Position()), "green"));
        return true;
    });
    Forget(_nonEntities, [this](const MisplacedEntityData& known) {
        return !_map.Level().Objects().contains(known.Entity) &&
               ReportGone("Non-entity no longer on map", known.ToText());
    });
    Forget(_doubledEntities, [this](const MisplacedEntityData& known) {
        return !OtherEntityOn(known.Cell, *known.Entity) &&
               ReportGone("Doubled entity no longer exist", known.ToText());
    });
    Forget(_unsavedEntities, [this](const MisplacedEntityData& known) {
        const PersistentGameEntityData* record = RecordOf(known.Entity->AsEntity()->Index);
        bool isOver = !IsInState(known.Entity.get()) || (record && CellOf(*record) == known.Entity->Position());
        return isOver && ReportGone("Unsaved entity no longer exist", known.ToText());
    });
    Forget(_extraSavedEntities, [this](const PersistentGameEntityData& known) {
        const GameEntity* entity = EntityOf(known.Index);
        bool isOver = entity ? entity->Position() == CellOf(known) : !RecordOf(known.Index);
        return isOver && ReportGone("Extra saved entity no longer exist",
                                    Format("{0} {1}", entity ? known.ToText() : known.Id, CellText(CellOf(known))));
    });
}

bool PositionDebugSystem::IsInState(const IMapObject* object) const {
    return std::ranges::any_of(_state.Entities, [object](const EntityPtr& entity) { return entity.get() == object; });
}

bool PositionDebugSystem::IsOnItsCell(const IMapObject& object) const {
    return _map.IsCellExist(object.Position()) && _map.Level().GetObject(object.Position()) == &object;
}

bool PositionDebugSystem::IsSuperWorkerAtWork(const GameEntity& entity) const {
    return std::ranges::any_of(_state.SuperWorkerTasks,
                               [&](const auto& task) { return task->WorkerEntity.get() == &entity; });
}

const GameEntity* PositionDebugSystem::OtherEntityOn(Vector2Int cell, const IMapObject& entity) const {
    for (const EntityPtr& other : _state.Entities) {
        if (other.get() != &entity && other->Position() == cell && !IsWaiting(*other)) return other.get();
    }
    return nullptr;
}

const GameEntity* PositionDebugSystem::EntityOf(int index) const {
    auto found = std::ranges::find(_state.Entities, index, &GameEntity::Index);
    return found == _state.Entities.end() ? nullptr : found->get();
}

const PersistentGameEntityData* PositionDebugSystem::RecordOf(int index) const {
    const PersistentGameStateData* saved = _loader.LevelData();
    if (!saved) return nullptr;
    auto found = std::ranges::find(saved->Entities, index, &PersistentGameEntityData::Index);
    return found == saved->Entities.end() ? nullptr : &*found;
}

}  // namespace game
