#pragma once

#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/events/event.h"
#include "engine/tasks/task.h"
#include "features/harbor/harbor_cargo_weight_penalty.h"
#include "features/harbor/harbor_ships.h"
#include "features/harbor/i_harbor_demand.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class CurrencyService;
class GameState;
class HouseService;
class ICommandsProcessor;
class IEventRouter;
class MapLevelDataProvider;
class PlayerDataProvider;
class ProductService;
class RewardProcessor;
struct AutoCollectableConfig;
struct HarborCargoSlotConfig;
struct HarborLoadRewardConfig;
struct HarborShipConfig;

// The ships. Each begins as Closed, then goes round through Loading, InProgress and Rewards. What they ask for and
// bring back is drawn in harbor_service_cargo.cpp. An operation that is refused logs why, and changes nothing.
class HarborService final : public IHarborDemand, public IConfigRequester {
public:
    static constexpr int BaseCargoSlots = 2;
    static constexpr const char* DummyProduct = "Apple";
    using ShipSlots = std::vector<std::pair<const ShipCargoData*, ShipPtr>>;
    using ShipRewards = std::vector<std::pair<const RewardEntry*, ShipPtr>>;

    HarborService(HarborDataProvider& harbor, PlayerDataProvider& player, MapLevelDataProvider& mapLevel,
                  GameState& state, IWallet& wallet, IConfigManager& configs, ICommandsProcessor& commands,
                  IEventRouter& events, HouseService& houses, ProductService& products,
                  ManufacturingHelperService& goods, RewardProcessor& rewards, CurrencyService& currencies,
                  AnalyticsService& analytics);

    engine::OrderedMap<std::string, const HarborShipConfig*> HarborShipConfigs;
    engine::OrderedMap<std::string, const HarborCargoSlotConfig*> HarborCargoSlotConfigs;
    engine::Event<HarborShipData&, ShipCargoData&> CargoAdded;
    engine::Event<HarborShipData&> CargoUpdated;

    void LoadConfigs() override;
    // For a loaded save: removes ships that have no config any more, and puts the dummy product in place of cargo that
    // has none.
    void ForgetWithdrawn();
    const std::vector<ShipPtr>& Ships() const;
    // Adds a closed ship for each config that has none.
    void UpdateAvailableShips(bool saveData);
    // These throw for an id without a config.
    const HarborShipConfig& ConfigOf(const HarborShipData& ship) const;
    const std::string& RequiredHouseOf(const std::string& slotId) const;
    bool IsHouseBuiltFor(const ShipCargoData& slot) const;
    bool IsLevelReachedFor(const HarborShipData& ship) const;
    int PlayerLevel() const;

    // ---- draws
    void CalculateCargo(HarborShipData& ship);
    ExtendedRewardEntry CalculateRewards(const std::string& cargoItemID, int cargoCount);
    // Seconds.
    int GetVoyageLength(const HarborShipData& ship) const;
    // Null when the player's level has none.
    const HarborLoadRewardConfig* GetLoadRewardConfig() const;

    // ---- what waits for the player
    ShipSlots CollectCargoWaitingShips() const { return CollectUnfilledSlots(false); }
    ShipSlots CollectReadyForLoadShips() const { return CollectUnfilledSlots(true); }
    ShipRewards CollectShipsWithReward() const;
    bool IsWanted(std::string_view goodsId) const override;

    // ---- operations
    engine::Task<> OpenShip(ShipPtr ship);
    engine::Task<> OpenCargoSlot(ShipPtr ship, int slotIndex);
    bool CanAddCargo(const ShipCargoData& slot, int amount) const;
    // Loading the last slot sends the ship off.
    engine::Task<> AddCargo(ShipPtr ship, int slotIndex, int amount);
    engine::Task<> SendShip(ShipPtr ship);
    // False when the player lacks the gems.
    engine::Task<bool> SkipShipTimer(ShipPtr ship, CurrencyEventData analyticsData);
    engine::Task<> ReceiveShip(ShipPtr ship);
    engine::Task<> CollectReward(ShipPtr ship, int index);
    engine::Task<> ReleaseShip(ShipPtr ship);
    engine::Task<> UpdateShipAfterRewards(ShipPtr ship);
    void TryUnlockHarbor(const EntityPtr& house);
    void UpdateViews();

private:
    void OnEntityExplored(const std::string& entityId);
    std::vector<CargoLoadData> CargoCandidates() const;
    const AutoCollectableConfig& ProductConfigOf(const std::string& productId) const;
    ShipSlots CollectUnfilledSlots(bool isInStock) const;
    engine::Task<> GrantLoadReward();
    void ReportOrder(const HarborShipData& ship, std::string_view action);

    HarborDataProvider& _harbor;
    PlayerDataProvider& _player;
    MapLevelDataProvider& _mapLevel;
    GameState& _state;
    IWallet& _wallet;
    IConfigManager& _configs;
    ICommandsProcessor& _commands;
    IEventRouter& _events;
    HouseService& _houses;
    ProductService& _products;
    ManufacturingHelperService& _goods;
    RewardProcessor& _rewards;
    CurrencyService& _currencies;
    AnalyticsService& _analytics;
    std::optional<HarborCargoWeightPenalty> _penalty;
    DisposableCollection _subscriptions;
};

}  // namespace game
