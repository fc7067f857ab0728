/*
 * Turns healing items that the player gets into progress of the running park event. Initialize
 * subscribes to merges and to entities that are created, become available or are activated. These
 * all lead to Count, which adds up the scores from PointsFor and hands the sum to the active
 * processor.
 */
#include "liveops/twisted_park/healing/park_healing_progress_listener.h"

#include <algorithm>

#include "board/merging/merge.h"
#include "engine/log/log.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "save/config/liveops/island_configs.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

void ParkHealingProgressListener::Initialize() {
    auto count = [this](const Entities& entities) { Count(entities); };
    _events.Get<MergeEvent>()
        .Subscribe([this](const Merge& merge) {
            // Unlike the other handlers, this one passes Count's result on, so Count must return
            // the points that were really added, not the sum it asked for.
            if (ParkHealingLiveOpsProcessor* event = _parkHealing.GetActiveProcessor())
                merge.UntilUndone(*event, [this](const Entities& created) { return Count(created); });
        })
        .AddTo(_subscriptions);
    _events.Get<EntitiesCreatedEvent>().Subscribe(count).AddTo(_subscriptions);
    _events.Get<EntitiesBecomeAvailableEvent>().Subscribe(count).AddTo(_subscriptions);
    _events.Get<EntityActivatedEvent>()
        .Subscribe([this](const EntityPtr& entity) { Count({entity}); })
        .AddTo(_subscriptions);
}

int ParkHealingProgressListener::Count(const Entities& entities) const {
    if (!_parkHealing.IsActive()) return 0;
    int points = 0;
    for (const EntityPtr& entity : entities) points += PointsFor(*entity);
    // Ordinary items end here, so the processor is called, or the error below logged, only when
    // there are points to lose.
    if (points == 0) return 0;
    if (ParkHealingLiveOpsProcessor* event = _parkHealing.GetActiveProcessor()) return event->AddProgress(points);
    LogError("park processor not found");
    return 0;
}

int ParkHealingProgressListener::PointsFor(const GameEntity& entity) const {
    // Such an entity can still count later, when it becomes available or is activated.
    if (entity.Availability() == ObjectAvailability::Locked || !entity.IsActive) return 0;
    const HealingItemRewardConfig* scores = _variants.HealingItemRewards();
    if (!scores) return 0;
    // An id that isn't listed gives the list's size. With 3 ids and 2 scores, index 3 is no
    // healing item and gives 0 silently, while index 2 is one without a score and is logged.
    const size_t index = std::ranges::find(scores->ItemIds, entity.Id()) - scores->ItemIds.begin();
    if (index == scores->ItemIds.size()) return 0;
    if (index < scores->ItemScores.size()) return scores->ItemScores[index];
    LogError("There is no data for " + entity.Id());
    return 0;
}

}  // namespace game
