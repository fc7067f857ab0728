#pragma once

#include "liveops/twisted_park/daily/twisted_daily_rewards_service.h"
#include "simulation/systems/simulation_system.h"

namespace game {

// Notices that a new day has begun in the park.
class TwistedDailyRewardsSystem final : public ElapsedTimeSystem<ExecutionOrder::Visual> {
public:
    explicit TwistedDailyRewardsSystem(TwistedDailyRewardsService& rewards) : _rewards(rewards) {}

    void DoUpdate(float) override { _rewards.ResetIfDue(); }

private:
    TwistedDailyRewardsService& _rewards;
};

}  // namespace game
