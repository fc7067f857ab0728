#pragma once

#include "engine/tasks/task.h"

namespace game {

// Travel: the map levels that wait to be loaded.
class IMapLoadingQueueService {
public:
    virtual ~IMapLoadingQueueService() = default;
    virtual bool HasNext() const = 0;
    // Loads them one by one. Does nothing while an earlier run goes on.
    virtual engine::Task<> Run() = 0;
};

class NoMapLoadingQueue final : public IMapLoadingQueueService {
public:
    bool HasNext() const override { return false; }
    engine::Task<> Run() override { return engine::DoneTask(); }
};

}  // namespace game
