#pragma once

#include "services/ads/i_ad_provider.h"

namespace game {

class IAdService {
public:
    virtual ~IAdService() = default;
    virtual void Initialize() = 0;
    virtual IRewardedAdProvider& RewardedAdProvider() = 0;
};

class NoAds final : public IAdService, private IRewardedAdProvider {
public:
    void Initialize() override {}
    IRewardedAdProvider& RewardedAdProvider() override { return *this; }

private:
    bool HasAd() const override { return false; }
    void ShowAd(std::function<void()>, std::function<void()>, std::string) override {}
    void LogUnavailableClick(const std::string&) override {}
};

}  // namespace game
