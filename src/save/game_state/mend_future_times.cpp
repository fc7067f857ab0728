/*
 * Caps a level's two clocks and its entities' production start times at the given time; earlier
 * times stay as they are.
 */
#include "save/game_state/mend_future_times.h"

#include <algorithm>

#include "save/game_state/persistent_game_state_data.h"

namespace game {

using namespace engine;

void MendFutureTimes(PersistentGameStateData& level, DateTime now) {
    level.Tick = std::min(level.Tick, now.Ticks());
    level.EnergyUpdateTime = std::min(level.EnergyUpdateTime, now.Ticks());
    for (PersistentGameEntityData& entity : level.Entities) {
        for (EntityParameter& parameter : entity.Parameters) {
            DateTime start;
            // The text is parsed only under this key, and a text that isn't a date is left alone.
            // With now at 12:00, a start at 15:00 becomes 12:00.
            bool isStart = parameter.Key == "ProductionStartTime" && parameter.Value.IsText() &&
                           TextForm<DateTime>::Read(start, parameter.Value.AsText());
            if (isStart && start > now) parameter.Value = std::string_view(TextForm<DateTime>::Write(now));
        }
    }
}

}  // namespace game
