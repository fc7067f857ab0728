/*
 * Declares how the steps of the start are reported, each with a mark for the first run.
 */
#pragma once

#include <string_view>

namespace engine {
class Preferences;
}

namespace game {

class IAnalyticsService;

class IStartUpAnalytics {
public:
    virtual ~IStartUpAnalytics() = default;
    // True only in the first run after the installation.
    virtual bool IsFirstLaunch() const = 0;
    virtual void Send(std::string_view stageName) = 0;
};

class StartUpAnalytics final : public IStartUpAnalytics {
public:
    StartUpAnalytics(IAnalyticsService& analytics, engine::Preferences& preferences);

    bool IsFirstLaunch() const override { return _isFirstLaunch; }
    void Send(std::string_view stageName) override;

private:
    IAnalyticsService& _analytics;
    // Read before the constructor stores the key. After that, the preferences can't tell a first
    // run from a later one.
    const bool _isFirstLaunch;
};

}  // namespace game
