#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

// The whole production rule of one kind of entity. It doesn't look at the timer: its callers know what state they saw.
class IProducingProcessor {
public:
    virtual ~IProducingProcessor() = default;

    // Whether a start would work now. Unlike ProcessStart, it tells the player nothing.
    virtual bool CanStart(const GameEntity& /*entity*/) const { return true; }
    virtual engine::Task<> ProcessStart(EntityPtr entity) = 0;
    virtual engine::Task<> ProcessFinish(EntityPtr entity) = 0;
    // For producers whose next product the player can choose.
    virtual void SetProduct(std::string /*productID*/) {}
};

}  // namespace game
