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

// The stall. The stock of all maps is renewed at the same time. Pointers to its items are valid until then.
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
    // Collects the board items of one visit, for the window to show.
    std::shared_ptr<game::RewardObject> RewardObject;

    // Reads the configs. Called once.
    void Initialize();

    // ---- for the loaded map; empty or null when it has no shop
    const DataByLevel& GetCurrentData() const;
    const std::vector<const ResourcesShopTabConfig*>& GetTabsConfigs() const { return GetCurrentData().Tabs; }
    const ResourcesShopTabConfig* GetTabConfig(std::string_view id) const;
    const ResourcesShopItemConfig* GetItemConfig(std::string_view id) const;
    std::vector<ResourcesShopItemData*> GetItemsData() const;
    bool Sells(std::string_view resourceId) const;
    // The first free item that isn't sold out. Without an id, on any tab.
    ResourcesShopItemData* GetFreeItem(std::string_view tabId = {}) const;
    std::string GetShopName() const;

    // The first item with this id, on any map.
    ResourcesShopItemData* GetItemData(std::string_view id) const;
    RewardEntry GetItemPrice(const ResourcesShopItemData& item) const;
    RewardEntry GetItemReward(const ResourcesShopItemData& item) const;
    // True also for items that have become useless to the player since they were offered.
    bool IsSoldOut(const ResourcesShopItemData& item) const;
    // Lasts until the game is closed.
    void OverrideItemPrice(const std::string& itemId, std::string priceId, int priceValue);
    void ClearPriceOverride(const std::string& itemId) { _priceOverrides.erase(itemId); }
    // False when it is sold out or too expensive. Then nothing changes.
    engine::Task<bool> BuyItem(ResourcesShopItemData* item);

    // ---- new stock
    engine::TimeSpan RefreshTime() const { return _refreshTime; }
    const std::string& RefreshCostCurrency() const { return _refreshCost.ResourceID; }
    int RefreshCostValue() const { return _refreshCost.Amount; }
    engine::TimeSpan GetRefreshTimeLeft() const;
    bool IsRefreshTimerExpired() const { return GetRefreshTimeLeft() <= engine::TimeSpan{}; }
    // A refresh costs its price, unless it comes from the timer or is forced. False when nothing was refreshed.
    bool RefreshItems(bool fromTimer, bool force);
    // How often the stock was renewed since the game was started.
    int StockNumber() const { return _stockNumber; }
    // Renews the stock at the player's first visit: until then it is as old as his save, and wouldn't fit his needs.
    void TryRefreshItemsAtFirstView();
    // Fills tabs that have appeared since the stock was renewed, so that they aren't empty until the next time.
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
