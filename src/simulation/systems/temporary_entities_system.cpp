/*
 * Walks the entities in the game state and shortens the remaining time of those with a
 * TemporaryEntityComponent, then destroys the expired ones in a second pass. Entities on live-ops
 * time only copy the event's remaining time and are not removed here.
 */
#include "simulation/systems/temporary_entities_system.h"

#include <cmath>
#include <ranges>

#include "features/production/producing_helper.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void TemporaryEntitiesSystem::DoUpdate(float elapsed) {
    // Rounded to whole milliseconds: 0.0166 seconds count as 17.
    const TimeSpan passed = TimeSpan::FromMilliseconds(std::round(elapsed * 1000.0));
    // Removal waits until the loop is over, so that the list isn't changed while it is walked.
    Entities expired;
    for (const EntityPtr& entity : std::views::reverse(_state.Entities)) {
        auto* life = entity->Find<TemporaryEntityComponent>();
        if (!life) continue;
        if (life->LifetimeIsLiveOpsTime) {
            // Without a current event, TimeLeft keeps its last value.
            if (auto* event = _liveOps.TryGetMainLiveOpsProcessor()) {
                life->TimeLeft = event->LiveOp().TimeLeft();
            }
        } else if ((life->TimeLeft -= passed) < TimeSpan()) {
            // With 10 ms left and 17 passed, the result is -7, which is stored as zero. Exactly
            // zero isn't expired yet.
            life->TimeLeft = {};
            expired.push_back(entity);
        }
    }

    for (const EntityPtr& entity : expired) {
        _entities.Destroy(entity)
            .WithView(DisappearDestroyMethod{.Duration = 0.5f})
            .WithAnalytics("lifetime_end")
            .Destroy();
        _production.LeaveProduct(entity).Forget();
    }
}

}  // namespace game
