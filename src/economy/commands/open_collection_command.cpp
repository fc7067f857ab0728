#include "economy/commands/open_collection_command.h"

#include "board/entities/entity_remover.h"
#include "engine/records/define.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::OpenCollectionCommand)

using namespace engine;

namespace game {

Task<> OpenCollectionCommandHandler::Process(OpenCollectionCommand& command, const CommandContext&) {
    _remover.Destroy(command.Collection, DisappearDestroyMethod{.Duration = 0.5f}, "open_collection");
    _events.Trigger<CollectionOpenedEvent>(command.Collection);
    co_return;
}

}  // namespace game
