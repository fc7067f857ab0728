#pragma once

#include "engine/tasks/task.h"
#include "features/production/processors/i_producing_processor.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class IEnergyGeneratorService;

// Generators fill by themselves, so there is nothing to start.
class EnergyGeneratorProcessor final : public IProducingProcessor {
public:
    explicit EnergyGeneratorProcessor(IEnergyGeneratorService& generators) : _generators(generators) {}

    engine::Task<> ProcessStart(EntityPtr) override { return engine::DoneTask(); }
    engine::Task<> ProcessFinish(EntityPtr entity) override;

private:
    IEnergyGeneratorService& _generators;
};

}  // namespace game
