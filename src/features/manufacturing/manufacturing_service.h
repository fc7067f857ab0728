#pragma once

#include <memory>
#include <string>

#include "engine/tasks/task.h"
#include "engine/time/date_time.h"
#include "engine/time/time_span.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/i_config_requester.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class CurrencyService;
class GameState;
class HarborDataProvider;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class ITimeService;
class IWallet;
class ManufacturingHelperService;
struct GoodsConfig;
struct ManufacturingComponent;
struct ManufacturingRewardConfig;
struct RewardObject;

enum class ManufacturingRewardType { Default, Goods };

struct ManufacturingRewardResult {
    ManufacturingRewardType RewardType = ManufacturingRewardType::Default;
    RewardEntries RewardsEntries;  // empty when the reward is a recipe
};

// The production lines of the houses. Goods are paid for when they are queued, made when their turn comes, and keep
// their slot until they are collected.
class ManufacturingService final : public IConfigRequester {
public:
    // Whether a tap on a house takes its finished goods. Lessons switch it off.
    bool AutoCollectManufacturing = true;
    // Gathers all that is collected while the window stays open.
    std::shared_ptr<game::RewardObject> RewardObject;

    ManufacturingService(IWallet& wallet, ITimeService& time, IEventRouter& events, IConfigManager& configs,
                         ICommandsProcessor& commands, GameState& state, CurrencyService& currencies,
                         AnalyticsService& analytics, HarborDataProvider& harbor,
                         ManufacturingHelperService& catalogue);

    void LoadConfigs() override;

    // The finished houses of the loaded level.
    const Entities& Houses() const { return _houses; }
    // False as soon as a travel has begun.
    bool IsOnLoadedLevel(const GameEntity& house) const;
    // How many finished goods a house can hold.
    int CompletedGoodsAmount() const { return _completedGoodsAmount; }

    // ---- the queue
    static int GetFreeQueueSlotsCount(const GameEntity& house);
    // The slots that the queue may use, filled or not.
    static int GetTotalQueueSlotsCount(const GameEntity& house);
    static bool CanAddToQueue(const GameEntity& house) { return GetFreeQueueSlotsCount(house) > 0; }
    // Does nothing without a free slot, the recipe or the ingredients.
    engine::Task<> AddToQueue(EntityPtr house, std::string goodsId);
    engine::Task<> OpenManufacturingSlot(EntityPtr house);

    // ---- the goods in progress
    static bool CanStartManufacturing(const GameEntity& house);
    // Without an end time the goods start now.
    engine::Task<> StartManufacturing(EntityPtr house, engine::DateTime previousEndTime = {});
    bool CanCompleteManufacturing(const GameEntity& house) const;
    engine::Task<> CompleteManufacturing(EntityPtr house);
    // Completes at most one goods for each house and frame. After an absence a line catches up frame by frame.
    void UpdateHousesProducing();
    engine::DateTime GetManufacturingEndTime(const ManufacturingComponent& line) const;
    // Negative once the goods are due.
    engine::TimeSpan GetManufacturingTimeLeft(const ManufacturingComponent& line) const;
    // In gems; at least 1.
    int GetSkipPrice(engine::TimeSpan timeLeft) const;
    // False only when the player can't pay. With nothing to skip, nothing happens.
    engine::Task<bool> SkipManufacturingProducingTime(EntityPtr house);

    // ---- what comes of it
    engine::Task<> CollectCompletedGoods(EntityPtr house, int index);
    engine::Task<ManufacturingRewardResult> GiveProgressReward(EntityPtr house,
                                                               const ManufacturingRewardConfig* reward);
    // Marks the new goods as seen.
    engine::Task<> ClearVisualData(EntityPtr house);

private:
    void TrackHouses();
    void ForgetWithdrawnGoods(const EntityPtr& house);
    void ReplaceUnavailableCargo();
    void Report(const char* action, const GameEntity& house, const std::string& goodsId,
                const RewardEntries& rewards = {});

    IWallet& _wallet;
    ITimeService& _time;
    IEventRouter& _events;
    IConfigManager& _configs;
    ICommandsProcessor& _commands;
    GameState& _state;
    CurrencyService& _currencies;
    AnalyticsService& _analytics;
    HarborDataProvider& _harbor;
    ManufacturingHelperService& _catalogue;
    Entities _houses;
    int _completedGoodsAmount = 0;
    DisposableCollection _subscriptions;
};

}  // namespace game
