#pragma once

#include "simulation/systems/simulation_system.h"

namespace game {

class IOffersService;
class ITimeService;
class OffersDataProvider;

// Starts a pass when a run or a cooldown is over.
class OffersUpdateSystem final : public ElapsedTimeSystem<ExecutionOrder::Meta> {
public:
    OffersUpdateSystem(IOffersService& offers, OffersDataProvider& section, ITimeService& time)
        : _offers(offers), _section(section), _time(time) {}

    void DoUpdate(float) override;

private:
    IOffersService& _offers;
    const OffersDataProvider& _section;
    const ITimeService& _time;
};

}  // namespace game
