#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "features/air_ships/air_ship_service.h"
#include "framework/disposables/disposable_collection.h"
#include "services/analytics/currency_event_data.h"

namespace game {

class AirShipView;
class AnalyticsService;
class CurrencyService;
class GameState;
class IEventRouter;
class IWallet;
class PaidAreaView;
class PaidIslandLevelObjectView;

// Keeps what is seen of the airships in step with them. The views add themselves, or their area does.
class AirShipServiceAdapter final {
public:
    AirShipServiceAdapter(AirShipService& airShips, GameState& state, CurrencyService& currencies, IWallet& wallet,
                          ICommandsProcessor& commands, IEventRouter& events, AnalyticsService& analytics);

    std::vector<engine::Ref<PaidAreaView>> PurchaseViews;
    std::vector<engine::Ref<PaidIslandLevelObjectView>> PaidIslandViews;
    std::vector<engine::Ref<AirShipView>> AirShipViews;

    auto AirShips() const { return _airShips.AirShips(); }
    AirShipPtr FindAirShip(std::string_view areaId) const { return _airShips.FindAirShip(areaId); }

    engine::Task<> ReceiveAirShip(AirShipPtr airShip);
    engine::Task<AirShipRewardResult> GiveReward(std::string areaId);
    // Ends the airship's trip for gems. False when the player lacks them.
    engine::Task<bool> SkipAirShipTimer(AirShipPtr airShip, CurrencyEventData analyticsData);
    // Destroys all views, before a travel.
    void Clear();

private:
    engine::Task<> OpenAirShip(std::shared_ptr<Area> area);
    void RefreshIsland(std::string_view areaId) const;

    AirShipService& _airShips;
    GameState& _state;
    CurrencyService& _currencies;
    IWallet& _wallet;
    ICommandsProcessor& _commands;
    IEventRouter& _events;
    AnalyticsService& _analytics;
    DisposableCollection _subscriptions;
};

}  // namespace game
