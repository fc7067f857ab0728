#include "board/entities/obstructed_commands.h"

#include <algorithm>

#include "engine/records/define.h"
#include "save/sections/obstructed_map_objects_data.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::AddEntityToObstructedCommand)
DEFINE_RECORD(game::RemoveEntityFromObstructedCommand)

namespace game {

using namespace engine;

Task<> AddEntityToObstructedCommandHandler::Process(AddEntityToObstructedCommand& command, const CommandContext&) {
    std::vector<int>& indices = _obstructed.Data->ObstructedEntitiesIndices;
    if (std::ranges::count(indices, command.Entity->Index) > 0) co_return;
    indices.push_back(command.Entity->Index);
    command.Entity->SetAvailability(ObjectAvailability::Obstructed);
}

Task<> RemoveEntityFromObstructedCommandHandler::Process(RemoveEntityFromObstructedCommand& command,
                                                         const CommandContext&) {
    std::erase(_obstructed.Data->ObstructedEntitiesIndices, command.Entity->Index);
    command.Entity->SetAvailability(ObjectAvailability::Available);
    co_return;
}

}  // namespace game
