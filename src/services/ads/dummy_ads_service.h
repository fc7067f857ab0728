#pragma once

#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "framework/loggers/i_simple_logger.h"

namespace game {

enum class AdsType { Interstitial, Rewarded };
ENUM_NAMES(AdsType, Interstitial, Rewarded)

// The framework's own interface for ads. The game uses IAdService.
class IAdsService {
public:
    virtual ~IAdsService() = default;
    virtual bool IsRewardedLoaded() const = 0;
    virtual bool IsInterstitialLoaded() const = 0;
    virtual bool IsReady() const = 0;
    virtual engine::Task<> PlayRewarded() = 0;
    virtual engine::Task<> PlayInterstitial() = 0;
};

// Pretends to load and play ads, by writing into the log. Each load is enough for two plays.
class DummyAdsService final : public IAdsService {
public:
    explicit DummyAdsService(engine::Named<ISimpleLogger, "Ads"> logger) : _logger(logger) {}

    bool IsRewardedLoaded() const override { return _rewarded > 0; }
    bool IsInterstitialLoaded() const override { return _interstitial > 0; }
    bool IsReady() const override { return _isReady; }
    engine::Task<> PlayRewarded() override { return Play(AdsType::Rewarded); }
    engine::Task<> PlayInterstitial() override { return Play(AdsType::Interstitial); }

    void ShutDownConnection() { _isReady = false; }
    void Connect() { _isReady = true; }

private:
    engine::Task<> Play(AdsType type);

    ISimpleLogger& _logger;
    bool _isReady = true;
    int _rewarded = 0;
    int _interstitial = 0;
};

}  // namespace game
