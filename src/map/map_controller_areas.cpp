/*
 * Opens the areas of the map step by step in reply to game events. Each event becomes a trigger;
 * the areas whose conditions it completes get their locked entities, are revealed, and are
 * unlocked if they open by themselves. An unlocked area leads back in as an event, which tries to
 * reveal further areas and uncovers cells. Spawns and reveals are commands that are awaited one by
 * one, and the level can be replaced during such a wait, so the coroutines check after each one
 * that theirs still exists.
 */
#include <algorithm>

#include "board/areas/reveal_level_area_command.h"
#include "board/areas/spawn_level_area_entities_command.h"
#include "controllers/i_entity_controller.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "map/areas/unlock_schemes.h"
#include "map/grid/level.h"
#include "map/levels/map_level_service.h"
#include "map/map_controller.h"
#include "map/view/areas/level_area_view.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

namespace {

using SpawnType = SpawnLevelAreaEntitiesCommand::SpawnType;

// For UnblockCellsBlockedByOtherObjects.
constexpr int kAnyArea = 0;

// Both spawning passes share these settings and differ only in the type. The command holds a share
// of the area, which keeps it alive while the command runs.
SpawnLevelAreaEntitiesCommand SpawnLocked(std::shared_ptr<Area> area, SpawnType type) {
    SpawnLevelAreaEntitiesCommand command;
    command.Area = std::move(area);
    command.SpawnMethod = InstantSpawnMethod{};
    command.Availability = ObjectAvailability::Locked;
    command.Type = type;
    return command;
}

}  // namespace

template <class... Event>
void MapController::ReportFreeCellsAfter() {
    // Passed on as a function, so that the cells are counted when an event comes and not at the
    // time of subscribing.
    auto count = [this] { return GetEmptyCellCount(); };
    (_events.Get<Event>().template Trigger<LevelFreeCellsChangedEvent>(_events, count).AddTo(_subscriptions), ...);
}

void MapController::Subscribe() {
    // Makes a listener that ignores what the event carries. The trigger is captured by value,
    // because the listener outlives this call.
    auto reveal = [this](AreaRevealType trigger) { return [this, trigger] { TryToRevealAreas(trigger); }; };
    // The listener that was added last is called first. So an unlocked area first reveals others, and then its own
    // cells are uncovered.
    _events.Get<AreaUnlockedEvent>()
        .Subscribe([this](const std::shared_ptr<Area>& area) { UncoverArea(*area, kAnyArea, false); })
        .AddTo(_subscriptions);
    _events.Get<AreaUnlockedEvent>().Subscribe(reveal(AreaRevealType::AreaUnlock)).AddTo(_subscriptions);
    _events.Get<PlayerLevelChangedEvent>().Subscribe(reveal(AreaRevealType::Level)).AddTo(_subscriptions);
    // Uses the level trigger too, as no level change may follow the loading. When a player of
    // level 7 loads a map with an area for level 5, this is what reveals it.
    _events.Get<LevelLoadedEvent>().Subscribe(reveal(AreaRevealType::Level)).AddTo(_subscriptions);
    _events.Get<NewExploredEntityEvent>().Subscribe(reveal(AreaRevealType::EntityExploration)).AddTo(_subscriptions);

    // Added before the production's own listener, so that it runs later, and the count includes the cells that the
    // other one uncovers.
    ReportFreeCellsAfter<EntitiesCreatedEvent, HousePartBuiltEvent, EntitiesCollectedEvent, SuperWorkerFinishedEvent,
                         MergeEvent, HouseUpgradedEvent, AfterProductionFinishedEvent, CollectionOpenedEvent>();
    _events.Get<AfterProductionFinishedEvent>()
        .Subscribe([this](const EntityPtr& entity) { OnProductionFinished(*entity); })
        .AddTo(_subscriptions);
}

std::vector<std::shared_ptr<Area>> MapController::AreasInOrder() const {
    std::vector<std::shared_ptr<Area>> areas;
    // Events can come before the first level, when Level() would throw. The callers' loops then
    // simply have nothing to do.
    if (!_level) return areas;
    for (const auto& [index, area] : _level->Areas()) areas.push_back(area);
    return areas;
}

void MapController::InitStationaryItems() { SpawnStationaryItems().Forget(); }

Task<> MapController::SpawnStationaryItems() {
    // Taken before the first wait. Checking _level later would not do, since it may by then hold
    // another level.
    Ref<game::Level> level = _level.get();
    auto areas = AreasInOrder();
    for (const auto& area : areas) {
        // Read when the area's turn comes, so an area that was revealed during an earlier wait is
        // skipped.
        if (area->IsRevealed()) continue;
        auto spawn = SpawnLocked(area, SpawnType::Stationary);
        co_await _commands.Execute(std::move(spawn));
        if (!level) co_return;
    }
}

void MapController::TryToRevealAreas(AreaRevealType trigger) { RevealAreas(trigger).Forget(); }

Task<> MapController::RevealAreas(AreaRevealType trigger) {
    Ref<game::Level> level = _level.get();
    auto areas = AreasInOrder();
    for (const auto& area : areas) {
        // Conditions are also tested at the area's turn. An area that needs both a level and a
        // totem is not revealed by the level trigger while the totem is missing; the totem trigger
        // does it later. A trigger that isn't among the conditions never reveals it.
        if (area->IsRevealed() || !_mapLevels.CanRevealArea(*area->Config, trigger)) continue;
        // Stationary entities have their own pass in SpawnStationaryItems. The others are added
        // here and awaited, so they are there before the reveal starts. Twisted areas are revealed
        // without this step.
        if (area->UnlockScheme->UnlockType() != AreaUnlockType::Twisted) {
            auto spawn = SpawnLocked(area, SpawnType::ExceptStationary);
            co_await _commands.Execute(std::move(spawn));
            if (!level) co_return;
        }
        RevealLevelAreaCommand reveal{area};
        co_await _commands.Execute(std::move(reveal));
        if (!level) co_return;
        // Must follow the awaited reveal, so that an area isn't unlocked before it is revealed.
        TryToAutoUnlockArea(*area);
    }
}

// The unlocking isn't awaited, so RevealAreas goes on to the next area without its result.
void MapController::TryToAutoUnlockArea(const Area& area) {
    if (!area.IsUnlocked() && OpensByItself(*area.Config) && area.UnlockScheme->CanUnlock()) {
        _entityController->UnlockArea(area.Index).Forget();
    }
}

// Unlike the automatic unlocking, this doesn't ask whether the area opens by itself; the type of
// its scheme decides. Areas that are still under fog are passed over.
void MapController::TryToUnlockAreas(AreaUnlockType type) {
    for (const auto& area : AreasInOrder()) {
        const IUnlockScheme& scheme = *area->UnlockScheme;
        if (area->IsRevealed() && !area->IsUnlocked() && scheme.UnlockType() == type && scheme.CanUnlock()) {
            _entityController->UnlockArea(area->Index).Forget();
        }
    }
}

// The cells are recalculated first, and only for a static source. Both checks after it run for
// every finished production and leave it to the conditions and schemes whether anything happens.
void MapController::OnProductionFinished(const GameEntity& entity) {
    if (entity.Type == EntityType::StaticResourceSource) CalculateCellsAvailability(true);
    TryToRevealAreas(AreaRevealType::Totem);
    TryToUnlockAreas(AreaUnlockType::StaticSource);
}

std::optional<int> MapController::IsTotemRevealsArea(std::string_view totemId) const {
    for (const auto& [index, area] : Level().Areas()) {
        const LevelAreaConfig& config = *area->Config;
        // An area with several reveal values is found by any one of them. If more than one area
        // fits, the first in the level's order is returned.
        if (!area->IsRevealed() && MapLevelService::HasRevealType(config, AreaRevealType::Totem) &&
            std::ranges::count(config.AreaRevealValues, totemId) > 0) {
            return index;
        }
    }
    return std::nullopt;
}

void MapController::CalculateCellsAvailability() { CalculateCellsAvailability(false); }

void MapController::CalculateCellsAvailability(bool withAnalytics) {
    for (const auto& area : AreasInOrder()) {
        // Stays within the area by passing its own index, while the listener for unlocked areas
        // passes kAnyArea.
        if (area->IsUnlocked()) UncoverArea(*area, area->Index, withAnalytics);
    }
}

// An area with three starting positions gets three uncovering passes and, if asked for, three
// analytics reports, but one event. The event and the view come last, so they see the final cells.
// The event is sent even when nothing was uncovered.
void MapController::UncoverArea(const Area& area, int withinAreaIndex, bool withAnalytics) {
    for (Vector2Int start : Level().Config.GetAreaData(area.Index).StartingPositions) {
        Entities uncovered = Level().UnblockCellsBlockedByOtherObjects(start, withinAreaIndex);
        if (withAnalytics) _analytics.EntitiesCreatedHandler(uncovered, "unlock_barrage", "");
    }
    _events.Trigger<AreaCellsUnlocked>(area.Index);
    if (area.AreaView) area.AreaView->UpdateCells();
}

}  // namespace game
