#include "liveops/twisted_park/healing/park_healing_progress_listener.h"

#include <algorithm>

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
    auto countAll = [this](const Entities& entities) {
        for (const EntityPtr& entity : entities) Count(*entity);
    };
    _events.Get<MergeEvent>().Subscribe(countAll).AddTo(_subscriptions);
    _events.Get<EntitiesCreatedEvent>().Subscribe(countAll).AddTo(_subscriptions);
    _events.Get<EntitiesBecomeAvailableEvent>().Subscribe(countAll).AddTo(_subscriptions);
    _events.Get<EntityActivatedEvent>()
        .Subscribe([this](const EntityPtr& entity) { Count(*entity); })
        .AddTo(_subscriptions);
}

void ParkHealingProgressListener::Count(const GameEntity& entity) {
    if (!_parkHealing.IsActive() || entity.Availability() == ObjectAvailability::Locked || !entity.IsActive) return;
    const HealingItemRewardConfig* scores = _variants.HealingItemRewards();
    if (!scores) return;
    auto item = std::ranges::find(scores->ItemIds, entity.Id());
    if (item == scores->ItemIds.end()) return;

    ParkHealingLiveOpsProcessor* event = _parkHealing.GetActiveProcessor();
    if (!event) return LogError("park processor not found");
    const size_t index = item - scores->ItemIds.begin();
    if (index >= scores->ItemScores.size()) return LogError("There is no data for " + entity.Id());
    event->AddProgress(scores->ItemScores[index]);
}

}  // namespace game
