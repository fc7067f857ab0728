/*
 * Keeps a second account of the board, fed by game events, and compares it with the real state on
 * demand. The constructor seeds the set of expected entities and subscribes handlers that enter
 * what is created or merged and strike what leaves. The booking handlers check the item arithmetic
 * of their merge or undo and append a sentence per fault. Audit settles the harvested sources,
 * then compares the set with the entity list, the cells and the timers, while AuditViews collects
 * its faults apart. The subscriptions hold this pointer, so a ledger must not change its address
 * while they live.
 */
#include "board/board_ledger.h"

#include "board/entities/entity_lists.h"
#include "board/merging/merge.h"
#include "board/undo/merge_data.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "map/obstructed_entities_service.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/workers/worker_group.h"
#include "support/game/game_run.h"

using namespace engine;
using namespace game;

namespace {

// The merge rule read backwards: a pair of results costs five items and an odd one three. Three
// results need 1 * 5 + 1 * 3 = 8 items, four need 10.
size_t ItemsFor(size_t results) { return results / 2 * 5 + results % 2 * 3; }

}  // namespace

BoardLedger::BoardLedger(GameRun& run) : _run(run) {
    auto enter = [this](const Entities& entities) { _expected.insert(entities.begin(), entities.end()); };
    // An erase that finds nothing means that the entity has left before or was never entered, and
    // both are faults.
    auto leave = [this](const EntityPtr& entity) {
        if (_expected.erase(entity) == 0) _faults += Format("{0} has left twice. ", *entity);
    };
    // Events tell of changes alone, so what already stands on the board is entered first. Without
    // it, Audit would say of these entities that they came from nowhere.
    enter(run.Get<GameState>().Entities);

    auto& events = run.Get<IEventRouter>();
    events.Get<EntitiesCreatedEvent>().Subscribe(enter).AddTo(_subscriptions);
    events.Get<EntitiesSpawnedOnAreaEvent>().Subscribe(enter).AddTo(_subscriptions);
    events.Get<MergeEvent>()
        .Subscribe([this](const Merge& merge) { BookMerge(merge.ForGood()); })
        .AddTo(_subscriptions);
    events.Get<MergeCancelItemEvent>()
        .Subscribe([this](const MergeData& merge) { BookUndo(merge); })
        .AddTo(_subscriptions);
    events.Get<MergeItemUsedEvent>()
        .Subscribe([this](const EntityPtr& star) { BookStarMerge(star); })
        .AddTo(_subscriptions);
    events.Get<CollectionOpenedEvent>().Subscribe(leave).AddTo(_subscriptions);
    // The inner lambda is captured by copy because it is a local of the constructor and the
    // subscription outlives that.
    events.Get<EntitiesCollectedEvent>()
        .Subscribe([leave](const Entities& entities) { std::ranges::for_each(entities, leave); })
        .AddTo(_subscriptions);
    // The source is merely noted here and stays expected. Audit decides later by its presence on
    // the board whether this harvest was its last.
    events.Get<BeforeProductionFinished>()
        .Subscribe([this](const EntityPtr& source) { _harvested.push_back(source); })
        .AddTo(_subscriptions);
}

bool BoardLedger::IsOnBoard(const EntityPtr& entity) const { return game::IsOnBoard(_run.Get<GameState>(), entity); }

void BoardLedger::BookMerge(const Entities& results) {
    ++Merges;
    _lastResults = results;
    // The results are entered before the early return below, so a merge with a star has them in
    // the set too.
    _expected.insert(results.begin(), results.end());
    const Entities& group = _run.Get<GameState>().EntitiesToMerge;
    if (group.empty()) return;  // with a star: the drag was over before the player confirmed the merge
    size_t consumed = 0;
    for (const EntityPtr& member : group) {
        if (member->Config->MergedID != results.at(0)->Id())
            _faults += Format("{0} is no part of this merge. ", *member);
        // A member still on the board is a leftover and stays expected. The others count as
        // consumed, provided they were expected at all, since erase returns 0 otherwise.
        if (!IsOnBoard(member)) consumed += _expected.erase(member);
    }
    // Seven items that give two results must lose ItemsFor(2) = 5, and the two that remain are
    // allowed. A third leftover would have been enough for one more result.
    if (consumed != ItemsFor(results.size()) || group.size() - consumed > 2) {
        _faults += Format("{0} of {1} items gave {2}. ", consumed, group.size(), results.size());
    }
}

void BoardLedger::BookStarMerge(const EntityPtr& star) {
    ++StarMerges;
    // Relies on the results noted by BookMerge for the same merge, which name the kind that was
    // consumed. The star is matched by identity, as its own config need not lead to that result.
    // Items still on the board are leftovers and are kept.
    size_t consumed = std::erase_if(_expected, [&](const EntityPtr& item) {
        return !IsOnBoard(item) && (item == star || item->Config->MergedID == _lastResults.at(0)->Id());
    });
    if (consumed != ItemsFor(_lastResults.size()))
        _faults += Format("{0} and a star gave {1}. ", consumed - 1, _lastResults.size());
}

void BoardLedger::BookUndo(const MergeData& merge) {
    ++Undos;
    // Takes back the last noted merge: its results are struck, and items of the kind that merges
    // into them are entered again. Leftovers of that kind are in the set already, so their insert
    // yields false and they do not count. After an undo of two results, five must be new.
    for (const EntityPtr& result : _lastResults) _expected.erase(result);
    size_t returned = 0;
    for (const EntityPtr& item : _run.Get<GameState>().Entities) {
        if (item->Config->MergedID == merge.MergedID) returned += _expected.insert(item).second;
    }
    if (returned != ItemsFor(_lastResults.size()))
        _faults += Format("An undo of {0} gave {1}. ", _lastResults.size(), returned);
}

std::string BoardLedger::Audit() {
    // The exchange empties the list, so a noted source is judged once. One that is still on the
    // board stays expected until a later harvest notes it again.
    for (const EntityPtr& source : std::exchange(_harvested, {})) {
        if (!IsOnBoard(source)) _expected.erase(source);
    }
    const auto& state = _run.Get<GameState>();
    const auto& map = _run.Get<IMap>();
    const auto& obstructed = _run.Get<ObstructedEntitiesService>();

    std::set<int> indices;
    for (const EntityPtr& entity : state.Entities) {
        if (!indices.insert(entity->Index).second) _faults += Format("{0} is doubled. ", *entity);
        if (!_expected.contains(entity)) _faults += Format("{0} came from nowhere. ", *entity);
        // A large item is placed when all cells of its block point back to it, not just its
        // origin.
        bool isPlaced =
            entity->Block().All([&](Vector2Int cell) { return map.GetCell(cell).Entity() == entity.get(); });
        // Exactly one of the two must hold: the entity owns its cells, or it is listed as
        // obstructed. Equal flags mean that it is neither or both.
        if (isPlaced == obstructed.IsEntityObstructed(entity.get())) _faults += Format("{0} is misplaced. ", *entity);
    }
    for (const EntityPtr& entity : _expected) {
        // With no more expected entities than real ones, a missing one implies a doubled or
        // unknown one in the list, which the loop above has reported.
        if (_expected.size() > state.Entities.size() && !IsOnBoard(entity)) _faults += Format("{0} is lost. ", *entity);
    }
    for (const auto& timer : state.WorkerGroup->Updatables) {
        if (!IsOnBoard(timer->AssignedEntity))
            _faults += Format("{0} is gone, but its timer runs. ", *timer->AssignedEntity);
    }
    for (const auto& area : state.Areas) {
        for (const LevelCell* cell : area->Cells()) {
            GameEntity* entity = cell->Entity();
            // The reverse of the placement check: a cell may not point to an entity that is off
            // the list or whose block lies elsewhere.
            if (entity && !(indices.contains(entity->Index) && entity->Block().Contains(cell->Position()))) {
                _faults += Format("{0} haunts {1}:{2}. ", *entity, cell->PosX, cell->PosY);
            }
        }
    }
    // The text is not cleared, so a later call returns the earlier faults as well.
    return _faults;
}

std::string BoardLedger::AuditViews() const {
    const Entities& entities = _run.Get<GameState>().Entities;
    std::string faults;
    // The hand of a hint may be showing a drag with a picture of its own.
    const auto views = std::ranges::count(Scenes::Current().AllComponents<GameEntityView>(), false,
                                          [](const auto& view) { return view->IsTemp; });
    if (views != std::ssize(entities)) faults += Format("{0} views show {1} entities. ", views, entities.size());
    for (const EntityPtr& entity : entities) {
        // Returns at once, because the checks below go through the view.
        if (!entity->View) return faults + Format("{0} has no view. ", *entity);
        const Object& picture = entity->View->Visual->Owner();
        Vector3 home = _run.Get<IMap>().GetWorldPositionByCellIndex(entity->Position()).value();
        // The root of the view must be at its cell within a hundredth of a unit, and the picture
        // must have no offset from the root, as a lean during a drag would give it.
        if (Vector3::Distance(entity->View->Owner().Position(), home) > 0.01f || picture.LocalPosition() != Vector3{}) {
            faults += Format("{0} is shown off its cell. ", *entity);
        }
        if (entity->View->Owner().LocalScale() != kOne3) faults += Format("{0} has kept a wrong size. ", *entity);
    }
    return faults;
}
