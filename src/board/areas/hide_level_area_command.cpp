#include "board/areas/hide_level_area_command.h"

#include "board/entities/entity_remover.h"
#include "engine/records/define.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "simulation/entities/entity_extensions.h"

DEFINE_RECORD(game::HideLevelAreaCommand)

namespace game {

using namespace engine;

Task<> HideLevelAreaCommandHandler::Process(HideLevelAreaCommand& command, const CommandContext&) {
    for (const LevelCell* cell : command.Area->Cells()) {
        GameEntity* entity = cell->Entity();
        if (!entity || !Includes(command.SpawnType, IsEntityStationary(*entity))) continue;
        _remover.Destroy(entity->Shared(), InstantDestroyMethod{}, "area_hide");
    }
    command.Area->Hide();
    co_return;
}

}  // namespace game
