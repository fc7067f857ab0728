#pragma once

#include <optional>

#include "engine/time/date_time.h"

namespace game {

class EnergyShopAdItemHandler;
class EnergyShopFractionalSoftItemHandler;
class EnergyShopFreeBundleItemHandler;
class EnergyShopLotteryItemHandler;
class EnergyShopNoEnergyHandler;
class EnergyShopSoftItemHandler;
class EnergyShopTutorialItemHandler;

struct EnergyLotteryState {
    bool IsLocked = false;
    bool IsActive = false;
    engine::DateTime StartTime, FinishTime;  // local
};

// What the shop offers on one kind of map. All handlers exist, even those that the map's shop doesn't show.
class IEnergyShopProcessor {
public:
    virtual ~IEnergyShopProcessor() = default;

    virtual game::EnergyShopAdItemHandler& EnergyShopAdItemHandler() = 0;
    virtual game::EnergyShopSoftItemHandler& EnergyShopSoftItemHandler() = 0;
    virtual game::EnergyShopLotteryItemHandler& EnergyShopLotteryItemHandler() = 0;
    virtual game::EnergyShopTutorialItemHandler& EnergyShopTutorialItemHandler() = 0;
    virtual game::EnergyShopFreeBundleItemHandler& EnergyShopFreeBundleItemHandler() = 0;
    virtual game::EnergyShopFractionalSoftItemHandler& EnergyShopFractionalSoftItemHandler() = 0;
    virtual game::EnergyShopNoEnergyHandler& EnergyShopNoEnergyHandler() = 0;
    // Updates all handlers of this map according to the time and the wallet.
    virtual void UpdateHandlersData(bool forced) = 0;

    // ---- for the marks on the HUD
    // Empty when the map has no lottery.
    virtual std::optional<EnergyLotteryState> Lottery() const = 0;
    virtual void UpdateLottery() = 0;
    virtual bool IsFreeBundleAvailable() const = 0;
};

// The ways to buy or win energy.
class IEnergyShopService {
public:
    virtual ~IEnergyShopService() = default;
    // Called once, when the energy service is ready.
    virtual void Initialize() = 0;
    // For the loaded map. Logs an error and returns null when it has none.
    virtual IEnergyShopProcessor* GetActualProcessor() = 0;
};

}  // namespace game
