#pragma once

#include "map/levels/i_map_loading_queue_service.h"
#include "simulation/systems/simulation_system.h"

namespace game {

// Starts a travel at the end of the frame in which it was requested, when that frame has been saved.
class MapLoadingSystem final : public ElapsedTimeSystem<ExecutionOrder::PostProcess> {
public:
    explicit MapLoadingSystem(IMapLoadingQueueService& queue) : _queue(queue) {}

    void DoUpdate(float) override {
        if (_queue.HasNext()) _queue.Run().Forget();
    }

private:
    IMapLoadingQueueService& _queue;
};

}  // namespace game
