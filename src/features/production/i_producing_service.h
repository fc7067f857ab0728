#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

class GameEntity;

// Starts and collects the production of whatever stands on a cell.
class IProducingService {
public:
    virtual ~IProducingService() = default;

    // Whether the player has what the next start takes, if the entity waits for one.
    virtual bool CanStart(const GameEntity& entity) const = 0;
    virtual engine::Task<> StartProducing(int x, int y) = 0;
    virtual engine::Task<> FinishProducing(int x, int y) = 0;
    // What the next characters to start will make.
    virtual void SetProduct(std::string productID) = 0;
};

}  // namespace game
