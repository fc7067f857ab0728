#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

// Travel: the map levels that wait to be loaded.
class IMapLoadingQueueService {
public:
    virtual ~IMapLoadingQueueService() = default;
    // Shows the loading screen and then queues the level. The simulation runs the queue at the end of that frame.
    virtual engine::Task<> Load(std::string levelId) = 0;
    // Loads them one by one. Does nothing while an earlier run goes on. When a level fails to load, the rest are
    // dropped and the player is brought back.
    virtual engine::Task<> Run() = 0;
    virtual bool HasNext() const = 0;
};

}  // namespace game
