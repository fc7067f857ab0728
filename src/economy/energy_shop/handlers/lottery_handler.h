#pragma once

#include "economy/energy_shop/handlers/energy_shop_handler.h"
#include "economy/energy_shop/i_energy_shop_lessons.h"
#include "engine/time/date_time.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

struct IslandLotteryEnergyData;

// The game of cups. The player can draw once in each round of the day, in local time. A prize that was drawn doesn't
// come again before the next day.
class EnergyShopLotteryItemHandler final : public EnergyShopHandler {
public:
    EnergyShopLotteryItemHandler(EnergyShopContext& context, IEnergyShopProcessor& processor,
                                 const EnergyShopConfig& config, EnergyShopSlot slot);

    game::LotteryStatus LotteryStatus() const { return _status; }
    bool IsLocked() const { return _status == game::LotteryStatus::Unavailable; }
    // In local time: when the next round starts, and when the active one ends.
    engine::DateTime LotteryStartTime() const { return _startTime; }
    engine::DateTime LotteryFinishTime() const { return _finishTime; }
    IslandLotteryEnergyData& Data() const;

    // Chooses the cup that the next Buy opens.
    void SetUseIndex(int index) { _useIndex = index; }
    // With "forced" it raises no event.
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
    int _round = 0, _day = 0;  // the round and day of the present status
    int _useIndex = 0;
    DisposableCollection _subscriptions;
};

}  // namespace game
