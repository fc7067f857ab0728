/*
 * Registers the generators already on the map when a level starts, and empties the service's lists
 * when it is released.
 */
#pragma once

#include "economy/energy_generators/energy_generator_service.h"
#include "simulation/game_state.h"
#include "startup/base_init_service.h"

namespace game {

class EnergyGeneratorInitializer final : public BaseInitService {
public:
    EnergyGeneratorInitializer(ApplicationEntry& entry, GameState& state, EnergyGeneratorService& generators)
        : BaseInitService(entry), _state(state), _generators(generators) {}

    engine::Task<> Init() override {
        // Called directly and not through the creation event, so no tutorial starts for these
        // generators. Other entities are refused by the service.
        for (const EntityPtr& entity : _state.Entities) _generators.TryAddAsActive(entity);
        return engine::DoneTask();
    }

    engine::Task<> Release() override {
        _generators.Dispose();
        return engine::DoneTask();
    }

private:
    GameState& _state;
    EnergyGeneratorService& _generators;
};

}  // namespace game
