#pragma once

#include <string>
#include <vector>

namespace game {

class AnalyticsService;
class EntityChainService;
class FloatingAdView;
class FloatingViews;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEventProvider;
class RewardProcessor;
struct FloatingAdParametersConfig;
struct FloatingGiftsByLevelConfig;
struct FloatingGiftsSettings;

// Lets an ad floating rise, and grants the reward that the player has picked and watched an ad for.
class FloatingAdHandler final {
public:
    FloatingAdHandler(const FloatingGiftsSettings& settings, FloatingViews& views, GameState& state,
                      IConfigManager& configs, ICommandsProcessor& commands, RewardProcessor& rewards,
                      EntityChainService& chains, IEventProvider& events, AnalyticsService& analytics)
        : _settings(settings),
          _views(views),
          _state(state),
          _configs(configs),
          _commands(commands),
          _rewards(rewards),
          _chains(chains),
          _events(events),
          _analytics(analytics) {}

    void SpawnAd(const FloatingAdParametersConfig& parameters, const FloatingGiftsByLevelConfig& row);
    // Grants the reward and lets the floating disappear. A null view has gone already.
    void BuyFromAd(FloatingAdView* view, const std::string& rewardId);

private:
    std::vector<std::string> CalculateAdRewards(const FloatingAdParametersConfig& parameters);

    const FloatingGiftsSettings& _settings;
    FloatingViews& _views;
    GameState& _state;
    IConfigManager& _configs;
    ICommandsProcessor& _commands;
    RewardProcessor& _rewards;
    EntityChainService& _chains;
    IEventProvider& _events;
    AnalyticsService& _analytics;
};

}  // namespace game
