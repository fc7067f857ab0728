#pragma once

#include <optional>

#include "engine/time/date_time.h"

namespace game {

struct EnergyLotteryState {
    bool IsLocked = false;
    bool IsActive = false;
    engine::DateTime StartTime, FinishTime;  // local
};

// What the shop offers on one kind of map level.
class IEnergyShopProcessor {
public:
    virtual ~IEnergyShopProcessor() = default;
    // None where the map has no lottery.
    virtual std::optional<EnergyLotteryState> Lottery() const = 0;
    // Looks at the clock again.
    virtual void UpdateLottery() = 0;
    virtual bool IsFreeBundleAvailable() const = 0;
};

// The ways to buy or win energy.
class IEnergyShopService {
public:
    virtual ~IEnergyShopService() = default;
    // Once a run, when the energy service is ready.
    virtual void Initialize() = 0;
    // Of the loaded map level; null, and reported, when it has none.
    virtual IEnergyShopProcessor* GetActualProcessor() = 0;
};

class NoEnergyShop final : public IEnergyShopService, private IEnergyShopProcessor {
public:
    void Initialize() override {}
    IEnergyShopProcessor* GetActualProcessor() override { return this; }

private:
    std::optional<EnergyLotteryState> Lottery() const override { return std::nullopt; }
    void UpdateLottery() override {}
    bool IsFreeBundleAvailable() const override { return false; }
};

}  // namespace game
