#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

// The whole production rule of one kind of entity. It doesn't look at the timer: its callers know what state they saw.
class IProducingProcessor {
public:
    virtual ~IProducingProcessor() = default;

    // Whether a start would work now. It tells nobody.
    virtual bool CanStart(const GameEntity& /*entity*/) const { return true; }
    virtual engine::Task<> ProcessStart(EntityPtr entity) = 0;
    virtual engine::Task<> ProcessFinish(EntityPtr entity) = 0;
    // For those that let the player choose what the next starts will make.
    virtual void SetProduct(std::string /*productID*/) {}
};

}  // namespace game
