/*
 * Ties the rating service to the loading and leaving of a level and to the simulation's updates.
 * The initializer starts and clears the service, and the system lets it check its cooldown.
 */
#pragma once

#include "engine/tasks/task.h"
#include "save/sections/rate_us_data.h"
#include "services/rate_us/i_rate_us_service.h"
#include "simulation/systems/simulation_system.h"
#include "startup/base_init_service.h"

namespace game {

class ApplicationEntry;

class RateUsServiceInitializer final : public BaseInitService {
public:
    RateUsServiceInitializer(ApplicationEntry& entry, RateUsDataProvider& section, IRateUsService& service)
        : BaseInitService(entry), _section(section), _service(service) {}

    engine::Task<> Init() override {
        // Must come first, because Initialize reads the saved section at once.
        _section.Data.GetOrCreate();
        _service.Initialize();
        return engine::DoneTask();
    }
    engine::Task<> Release() override {
        _service.Clear();
        return engine::DoneTask();
    }

private:
    RateUsDataProvider& _section;
    IRateUsService& _service;
};

// Ends the time in which the prompt isn't shown.
class RateUsSystem final : public ElapsedTimeSystem<ExecutionOrder::Meta> {
public:
    explicit RateUsSystem(IRateUsService& service) : _service(service) {}

    // RateUsService ignores the elapsed time and compares the current time with the saved end
    // date.
    void DoUpdate(float elapsed) override { _service.Update(elapsed); }

private:
    IRateUsService& _service;
};

}  // namespace game
