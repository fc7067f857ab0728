#include "board/areas/reveal_level_area_command.h"

#include "engine/records/define.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_provider.h"
#include "map/areas/area.h"

DEFINE_RECORD(game::RevealLevelAreaCommand)

namespace game {

using namespace engine;

Task<> RevealLevelAreaCommandHandler::Process(RevealLevelAreaCommand& command, const CommandContext&) {
    command.Area->Reveal();
    _events.Trigger<AreaRevealedEvent>(command.Area);
    co_return;
}

}  // namespace game
