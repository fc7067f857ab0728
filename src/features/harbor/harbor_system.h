#pragma once

#include "framework/disposables/disposable_collection.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class HarborService;
class IEventRouter;
class MapLevelService;

// Runs the voyages, while the home island is loaded.
class HarborSystem final : public ElapsedTimeSystem<> {
public:
    HarborSystem(HarborService& harbor, MapLevelService& mapLevels, IEventRouter& events);

    void DoUpdate(float elapsed) override;

private:
    HarborService& _harbor;
    MapLevelService& _mapLevels;
    bool _retriesReceiving = true;  // a ship that failed to come in gets one more try with each load
    DisposableCollection _subscriptions;
};

}  // namespace game
