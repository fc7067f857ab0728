#pragma once

#include <optional>
#include <string>

#include "framework/updates/i_updatable.h"

namespace game {

class IAnalyticsService;
class UpdateService;

class ITechService {
public:
    virtual ~ITechService() = default;
    // Names the screen whose frame rate is reported from now on.
    virtual void EnterScene(std::string scene) = 0;
};

// Reports the hardware once a run, and the frame rate of a screen that has been named.
class TechDataService final : public ITechService, public IUpdatable {
public:
    TechDataService(IAnalyticsService& analytics, UpdateService& updates);

    void EnterScene(std::string scene) override;
    void DoUpdate(float delta) override;

private:
    void SendPerformance();

    IAnalyticsService& _analytics;
    float _seconds = 0;
    int _frames = 0;
    std::optional<std::string> _screen;
    double _enteredAt = 0;
};

}  // namespace game
