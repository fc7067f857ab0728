#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/events/event.h"
#include "engine/tasks/task.h"
#include "engine/time/date_time.h"
#include "framework/rewards/reward_entry.h"

namespace game {

class AnalyticsService;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEventProvider;
class ITimeService;
class IWallet;
class MapLevelDataProvider;
class MapLevelService;
class PlayerDataProvider;
class ShopDataProvider;
class ShopStockGenerator;
struct ResourcesShopData;
struct ResourcesShopItemConfig;
struct ResourcesShopItemData;
struct ResourcesShopTabConfig;
struct RewardObject;

// The stall. The stock of all map levels is made anew together; a pointer to one of its items is good until then.
class ResourcesShopService {
public:
    struct DataByLevel {
        std::vector<const ResourcesShopTabConfig*> Tabs;
        std::vector<const ResourcesShopItemConfig*> Items;
    };

    ResourcesShopService(ShopDataProvider& section, ITimeService& time, IConfigManager& configs, IWallet& wallet,
                         IEventProvider& events, PlayerDataProvider& player, MapLevelService& mapLevels,
                         MapLevelDataProvider& progress, ShopStockGenerator& generator, AnalyticsService& analytics,
                         ICommandsProcessor& commands, GameState& state)
        : _section(section),
          _time(time),
          _configs(configs),
          _wallet(wallet),
          _events(events),
          _player(player),
          _mapLevels(mapLevels),
          _progress(progress),
          _generator(generator),
          _analytics(analytics),
          _commands(commands),
          _state(state) {}

    engine::Event<> ItemsUpdated;
    engine::Event<const std::string&> ItemBought;
    // Gathers the board items of one visit. The window takes it.
    std::shared_ptr<game::RewardObject> RewardObject;

    // Reads the configs, once a run.
    void Initialize();

    // ---- of the loaded map level; empty or null where it has no shop
    const DataByLevel& GetCurrentData() const;
    const std::vector<const ResourcesShopTabConfig*>& GetTabsConfigs() const { return GetCurrentData().Tabs; }
    const ResourcesShopTabConfig* GetTabConfig(std::string_view id) const;
    const ResourcesShopItemConfig* GetItemConfig(std::string_view id) const;
    std::vector<ResourcesShopItemData*> GetItemsData() const;
    bool Sells(std::string_view resourceId) const;
    // The first that costs nothing and isn't gone; without an id of any tab.
    ResourcesShopItemData* GetFreeItem(std::string_view tabId = {}) const;
    std::string GetShopName() const;

    // The first, of any map level.
    ResourcesShopItemData* GetItemData(std::string_view id) const;
    RewardEntry GetItemPrice(const ResourcesShopItemData& item) const;
    RewardEntry GetItemReward(const ResourcesShopItemData& item) const;
    // Also what has become of no use since it was laid out.
    bool IsSoldOut(const ResourcesShopItemData& item) const;
    // Until the game is closed.
    void OverrideItemPrice(const std::string& itemId, std::string priceId, int priceValue);
    void ClearPriceOverride(const std::string& itemId) { _priceOverrides.erase(itemId); }
    // False, and nothing changes, when it is sold out or too dear.
    engine::Task<bool> BuyItem(ResourcesShopItemData* item);

    // ---- new stock
    engine::TimeSpan RefreshTime() const { return _refreshTime; }
    const std::string& RefreshCostCurrency() const { return _refreshCost.ResourceID; }
    int RefreshCostValue() const { return _refreshCost.Amount; }
    engine::TimeSpan GetRefreshTimeLeft() const;
    bool IsRefreshTimerExpired() const { return GetRefreshTimeLeft() <= engine::TimeSpan{}; }
    // Neither from the timer nor forced, it is paid for. False when it didn't happen.
    bool RefreshItems(bool fromTimer, bool force);
    // Counts the refreshes of this run.
    int StockNumber() const { return _stockNumber; }
    // The first stock is as old as the save: who comes to the stall at last finds what he can use now.
    void TryRefreshItemsAtFirstView();
    // A shelf that has opened since the last new stock isn't empty until the next.
    void FillNewShelves();

private:
    ResourcesShopData& Saved() const;
    void AppendTab(std::vector<ResourcesShopItemData>& stock, const DataByLevel& level,
                   const ResourcesShopTabConfig& tab) const;
    const ResourcesShopItemConfig& ConfigOf(const ResourcesShopItemData& item) const;
    bool TryPay(const RewardEntry& price, std::string itemId, const char* action);

    ShopDataProvider& _section;
    const ITimeService& _time;
    const IConfigManager& _configs;
    IWallet& _wallet;
    IEventProvider& _events;
    const PlayerDataProvider& _player;
    const MapLevelService& _mapLevels;
    const MapLevelDataProvider& _progress;
    ShopStockGenerator& _generator;
    AnalyticsService& _analytics;
    ICommandsProcessor& _commands;
    GameState& _state;

    engine::OrderedMap<std::string, DataByLevel> _dataByLevel;
    std::map<std::string, RewardEntry> _priceOverrides;
    engine::TimeSpan _refreshTime;
    RewardEntry _refreshCost;
    int _stockNumber = 0;
};

}  // namespace game
