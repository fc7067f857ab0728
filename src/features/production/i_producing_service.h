#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

class GameEntity;

// Starts and collects the production of whatever stands on a cell.
class IProducingService {
public:
    virtual ~IProducingService() = default;

    // Whether the player can pay for the next start. True when the entity doesn't wait for one.
    virtual bool CanStart(const GameEntity& entity) const = 0;
    virtual engine::Task<> StartProducing(int x, int y) = 0;
    virtual engine::Task<> FinishProducing(int x, int y) = 0;
    // Chooses what characters will make from their next start on.
    virtual void SetProduct(std::string productID) = 0;
};

}  // namespace game
