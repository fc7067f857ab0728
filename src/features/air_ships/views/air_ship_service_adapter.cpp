#include "features/air_ships/views/air_ship_service_adapter.h"

#include <algorithm>

#include "board/entities/complete_voyage.h"
#include "economy/currencies/currency_service.h"
#include "engine/log/log.h"
#include "features/air_ships/commands/air_ship_commands.h"
#include "features/air_ships/views/air_ship_view.h"
#include "features/air_ships/views/paid_area_view.h"
#include "features/air_ships/views/paid_island_level_object_view.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "map/areas/area.h"
#include "save/config/world/map_configs.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

AirShipServiceAdapter::AirShipServiceAdapter(AirShipService& airShips, GameState& state, CurrencyService& currencies,
                                             IWallet& wallet, ICommandsProcessor& commands, IEventRouter& events,
                                             AnalyticsService& analytics)
    : _airShips(airShips),
      _state(state),
      _currencies(currencies),
      _wallet(wallet),
      _commands(commands),
      _events(events),
      _analytics(analytics) {
    events.Get<AreaUnlockedEvent>()
        .Subscribe([this](const std::shared_ptr<Area>& area) {
            if (area->Config->AreaUnlockType == AreaUnlockType::IAP) OpenAirShip(area).Forget();
        })
        .AddTo(_subscriptions);
}

Task<> AirShipServiceAdapter::OpenAirShip(std::shared_ptr<Area> area) {
    co_await _airShips.OpenAirShip(*area);
    RefreshIsland(area->Config->Id);
}

Task<> AirShipServiceAdapter::ReceiveAirShip(AirShipPtr airShip) {
    if (airShip->State != ShipState::InProgress) co_return LogError("Can't send ship: it's in progress or on cooldown");
    FinishAirShipCommand finish{.AreaId = airShip->AreaId};
    co_await _commands.Execute(std::move(finish));
    _events.Trigger<AirShipFinishedEvent>(airShip->AreaId);
    RefreshIsland(airShip->AreaId);
}

Task<AirShipRewardResult> AirShipServiceAdapter::GiveReward(std::string areaId) {
    AirShipRewardResult result = co_await _airShips.GiveReward(areaId);
    if (!result.IsSuccess) co_return result;
    std::vector<std::string> ids;
    std::vector<int> amounts;
    for (const AirShipReward& reward : result.Rewards) {
        ids.push_back(reward.RewardEntry.ResourceID);
        amounts.push_back(reward.RewardEntry.Amount);
    }
    _analytics.SendEntityOfferEvent(areaId, "free", "obtained", ids, amounts);
    RefreshIsland(areaId);
    co_return result;
}

Task<bool> AirShipServiceAdapter::SkipAirShipTimer(AirShipPtr airShip, CurrencyEventData analyticsData) {
    if (airShip->TimeLeft <= 0) co_return true;
    const int price = _currencies.GetProcessCompletePrice(airShip->TimeLeft, false);
    if (!_wallet.HasEnough(CurrencyService::DefaultCompleteCurrency, price)) co_return false;
    co_await CompleteVoyage(_commands, airShip, price, std::move(analyticsData));
    co_return true;
}

void AirShipServiceAdapter::RefreshIsland(std::string_view areaId) const {
    for (const auto& island : PaidIslandViews) {
        if (island->Id() == areaId) return island->UpdateView();
    }
}

void AirShipServiceAdapter::Clear() {
    auto clear = [this](auto& views) {
        for (const auto& view : std::exchange(views, {})) {
            if (!view) continue;
            std::erase_if(_state.LevelObjectViews, [&](const auto& each) { return each.Get() == view.Get(); });
            view->Owner().Destroy();
        }
    };
    clear(AirShipViews);
    clear(PurchaseViews);
    clear(PaidIslandViews);
}

}  // namespace game
