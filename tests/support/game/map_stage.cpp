/*
 * Shows the map as text and opens areas by command. MapRowsOf turns each cell into one sign, while
 * UnlockArea subscribes to four map events, issues the commands and returns what it heard as
 * sentences.
 */
#include "support/game/map_stage.h"

#include "board/areas/reveal_level_area_command.h"
#include "board/areas/spawn_level_area_entities_command.h"
#include "board/areas/unlock_level_area_command.h"
#include "engine/strings/format.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "map/grid/level.h"
#include "map/map_controller.h"
#include "support/game/game_run.h"

using namespace engine;
using namespace game;

namespace {

// The first test that matches decides, so the order matters: an object in a revealed but locked
// area gives '-', not 'o'.
char SignOf(const LevelCell& cell) {
    if (!cell.IsAccessible) return '~';
    if (!cell.Area.IsRevealed()) return '#';
    if (!cell.Area.IsUnlocked()) return '-';
    if (cell.IsBlockedByOtherObjects()) return '?';
    return cell.MapObject() ? 'o' : '.';
}

// Reveals the area as the map does when its condition is fulfilled.
void Reveal(GameRun& run, const std::shared_ptr<Area>& area) {
    // The entities are spawned, still locked, before the area is revealed. Neither command is
    // awaited.
    auto& commands = run.Get<ICommandsProcessor>();
    commands
        .Execute(SpawnLevelAreaEntitiesCommand{.Area = area,
                                               .SpawnMethod = InstantSpawnMethod{},
                                               .Availability = ObjectAvailability::Locked,
                                               .Type = SpawnType::ExceptStationary})
        .Forget();
    commands.Execute(RevealLevelAreaCommand{area}).Forget();
}

}  // namespace

std::vector<std::string> MapRowsOf(GameRun& run) {
    Level& level = run.Get<MapController>().Level();
    std::vector<std::string> rows(level.RowCount());
    // PosX chooses the row and has to be below RowCount. Within a row the signs stand in the order
    // in which Cells() yields them.
    for (const LevelCell& cell : level.Cells()) rows[cell.PosX] += SignOf(cell);
    return rows;
}

std::vector<std::string> UnlockArea(GameRun& run, int areaIndex) {
    std::vector<std::string> heard;
    auto note = [&heard](std::string_view text, auto value) { heard.push_back(Format(text, value)); };
    DisposableCollection listeners;
    IEventRouter& events = run.Get<IEventRouter>();
    // The subscriptions come before the commands, so that events raised while a command executes
    // are heard too.
    events.Get<AreaUnlockedEvent>()
        .Subscribe([&](const std::shared_ptr<Area>& area) { note("area {0} unlocked", area->Index); })
        .AddTo(listeners);
    events.Get<EntitiesSpawnedOnAreaEvent>()
        .Subscribe([&](const Entities& spawned) { note("{0} entities spawned", spawned.size()); })
        .AddTo(listeners);
    events.Get<AreaRevealedEvent>()
        .Subscribe([&](const std::shared_ptr<Area>& area) { note("area {0} revealed", area->Index); })
        .AddTo(listeners);
    events.Get<AreaCellsUnlocked>().Subscribe([&](int index) { note("area {0} uncovered", index); }).AddTo(listeners);

    // An unknown or already revealed area skips this step, but the unlock command is issued in
    // either case.
    if (auto area = run.Get<MapController>().GetArea(areaIndex); area && !area->IsRevealed()) Reveal(run, area);
    run.Get<ICommandsProcessor>().Execute(UnlockLevelAreaCommand{areaIndex, true}).Forget();
    // No frame is run here, so the list holds only what was raised during the commands.
    return heard;
}
