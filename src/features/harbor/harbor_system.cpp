/*
 * Counts down the voyages of active ships and hands each one to ReceiveShip when its time runs
 * out. After a level load it also tries once more to receive ships that are still InProgress but
 * no longer active.
 */
#include "features/harbor/harbor_system.h"

#include <utility>

#include "features/harbor/harbor_service.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"

namespace game {

using namespace engine;

HarborSystem::HarborSystem(HarborService& harbor, MapLevelService& mapLevels, IEventRouter& events)
    : _harbor(harbor), _mapLevels(mapLevels) {
    events.Get<LevelLoadedEvent>()
        .Subscribe([this](const std::string&) { _retriesReceiving = true; })
        .AddTo(_subscriptions);
}

void HarborSystem::DoUpdate(float elapsed) {
    if (_mapLevels.GetLevelType() != MapLevelType::Main) return;
    // Cleared only after the level check, so loading another level keeps the retry pending until
    // the main one runs.
    const bool retries = std::exchange(_retriesReceiving, false);
    for (const ShipPtr& ship : _harbor.Ships()) {
        if (ship->IsActive) {
            ship->TimeLeft -= elapsed;
            if (ship->TimeLeft > 0) continue;
            ship->TimeLeft = 0;
            // Cleared before ReceiveShip, so the next update does not count this ship down again.
            ship->IsActive = false;
            ship->IsFinished = true;
        } else if (!retries || ship->State != ShipState::InProgress) {
            continue;
        }
        _harbor.ReceiveShip(ship).Forget();
    }
}

}  // namespace game
