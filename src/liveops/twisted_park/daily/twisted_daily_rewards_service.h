#pragma once

#include "liveops/twisted_park/i_twisted_daily_rewards_service.h"
#include "save/config/i_config_requester.h"

namespace game {

class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEventProvider;
class ITimeService;
class ITwistedAreaService;
class TwistedParkDailyRewardsDataProvider;
class TwistedParkDataProvider;

class TwistedDailyRewardsService final : public ITwistedDailyRewardsService, public IConfigRequester {
public:
    TwistedDailyRewardsService(IConfigManager& configs, TwistedParkDataProvider& park,
                               TwistedParkDailyRewardsDataProvider& daily, const ITwistedAreaService& areas,
                               GameState& state, ICommandsProcessor& commands, IEventProvider& events,
                               ITimeService& time)
        : _configManager(configs),
          _park(park),
          _daily(daily),
          _areas(areas),
          _state(state),
          _commands(commands),
          _events(events),
          _time(time) {}

    void LoadConfigs() override;

    const std::vector<const TwistedParkDailyRewardsConfig*>& Configs() const override { return _configs; }
    bool CanCollectReward() const override;
    const std::shared_ptr<game::RewardObject>& RewardObject() const override { return _rewardObject; }
    void SetRewardObject(std::shared_ptr<game::RewardObject> items) override { _rewardObject = std::move(items); }
    engine::Task<RewardEntries> TakeRewards() override;
    void ResetRewards() override;
    RewardEntries GetRewards(int areaIndex) override;

    // Once the day of the last reset is over.
    void ResetIfDue();

private:
    int OfferedArea() const;
    const TwistedParkDailyRewardsConfig* TableOf(int areaIndex) const;
    void UpdateTimer();

    const IConfigManager& _configManager;
    const TwistedParkDataProvider& _park;
    TwistedParkDailyRewardsDataProvider& _daily;
    const ITwistedAreaService& _areas;
    GameState& _state;
    ICommandsProcessor& _commands;
    IEventProvider& _events;
    const ITimeService& _time;
    std::vector<const TwistedParkDailyRewardsConfig*> _configs;
    std::shared_ptr<game::RewardObject> _rewardObject;
};

}  // namespace game
