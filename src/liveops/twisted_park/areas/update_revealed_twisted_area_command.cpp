/*
 * Reveals a list of areas one by one and raises an event for each. An index without an area is
 * skipped, and the rest are still handled.
 */
#include "liveops/twisted_park/areas/update_revealed_twisted_area_command.h"

#include "board/areas/area_entities.h"
#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_provider.h"
#include "map/areas/area.h"

DEFINE_RECORD(game::UpdateRevealedTwistedAreaCommand)

namespace game {

using namespace engine;

Task<> UpdateRevealedTwistedAreaCommandHandler::Process(UpdateRevealedTwistedAreaCommand& command,
                                                        const CommandContext&) {
    for (int index : command.AreaIndices) {
        std::shared_ptr<Area> area = FindAreaOrReport(_state, index);
        if (!area) continue;
        area->Reveal();
        // Comes after Reveal, so listeners are handed an area that has already been revealed.
        _events.Trigger<AreaRevealedEvent>(area);
    }
    co_return;
}

}  // namespace game
