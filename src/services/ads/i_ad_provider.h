#pragma once

#include <functional>
#include <string>

#include "engine/events/event.h"

namespace game {

class IAdProvider {
public:
    virtual ~IAdProvider() = default;

    engine::Event<> AdLoaded;

    virtual bool HasAd() const = 0;
    // `success` runs when the ad was watched to its reward, `fail` when it was closed before. Either may be empty.
    virtual void ShowAd(std::function<void()> success, std::function<void()> fail, std::string placement) = 0;
    void ShowAd(std::function<void()> success, std::string placement) {
        ShowAd(std::move(success), {}, std::move(placement));
    }
};

class IRewardedAdProvider : public IAdProvider {
public:
    // Called when the player asks for an ad, but none is ready.
    virtual void LogUnavailableClick(const std::string& placement) = 0;
};

class IInterstitialAdProvider : public IAdProvider {};

}  // namespace game
