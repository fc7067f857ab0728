#pragma once

#include "economy/energy_shop/handlers/energy_shop_handler.h"
#include "economy/energy_shop/i_energy_shop_lessons.h"
#include "engine/time/date_time.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

struct IslandLotteryEnergyData;

// The game of cups: one draw in each round of the local day. Prizes aren't put back before the next day.
class EnergyShopLotteryItemHandler final : public EnergyShopHandler {
public:
    EnergyShopLotteryItemHandler(EnergyShopContext& context, IEnergyShopProcessor& processor,
                                 const EnergyShopConfig& config, EnergyShopSlot slot);

    game::LotteryStatus LotteryStatus() const { return _status; }
    bool IsLocked() const { return _status == game::LotteryStatus::Unavailable; }
    // Local. The start of the next round while none is active, and the end of the active one.
    engine::DateTime LotteryStartTime() const { return _startTime; }
    engine::DateTime LotteryFinishTime() const { return _finishTime; }
    IslandLotteryEnergyData& Data() const;

    // The card that the next Buy opens.
    void SetUseIndex(int index) { _useIndex = index; }
    // A forced update tells nobody.
    void UpdateData(bool forced) override;
    void Buy(FlightPoint source) override;

private:
    int RoundCount() const;
    int PlayerLevel() const;
    game::LotteryStatus FollowClock();
    const EnergyLotteryConfig* PrizesOfLevel() const;
    int DrawPrize() const;

    game::LotteryStatus _status = game::LotteryStatus::Unavailable;
    engine::DateTime _startTime, _finishTime;
    int _round = 0, _day = 0;  // that the status speaks of
    int _useIndex = 0;
    DisposableCollection _subscriptions;
};

}  // namespace game
