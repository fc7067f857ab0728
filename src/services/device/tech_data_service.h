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
    // From now on, the frame rate is sent with the name of this screen.
    virtual void EnterScene(std::string scene) = 0;
};

// Sends analytics about the hardware once in each run, and about the frame rate of the named screen.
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
