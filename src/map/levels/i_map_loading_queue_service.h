#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

// Travel: the queue of maps that wait to be loaded.
class IMapLoadingQueueService {
public:
    virtual ~IMapLoadingQueueService() = default;
    // Shows the loading screen, and then adds the map to the queue. The simulation loads it at the end of that frame.
    virtual engine::Task<> Load(std::string levelId) = 0;
    // Loads the queued maps one by one. Does nothing while a previous call is still running. If a map can't be loaded,
    // the others are dropped, and the player returns to the map that he came from.
    virtual engine::Task<> Run() = 0;
    virtual bool HasNext() const = 0;
};

}  // namespace game
