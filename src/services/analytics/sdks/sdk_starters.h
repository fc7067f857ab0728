#pragma once

#include <optional>

#include "engine/scene/ref.h"
#include "engine/tasks/task.h"

namespace engine {
class IReports;
class ISocialKit;
}  // namespace engine

namespace game {

class AppIdentifierStarter;
struct SdkSettings;

// Activates the event analytics when the installation has its id, or when that has failed.
class EventAnalyticsStarter {
public:
    EventAnalyticsStarter(AppIdentifierStarter& appIdentifier, engine::IReports& reports, const SdkSettings& settings)
        : _appIdentifier(appIdentifier), _reports(reports), _settings(settings) {}

    engine::Task<> Start();

private:
    AppIdentifierStarter& _appIdentifier;
    engine::IReports& _reports;
    const SdkSettings& _settings;
};

// Starts the app analytics and the crash reports, if the platform supports them.
class AppAnalyticsInitializer {
public:
    AppAnalyticsInitializer(AppIdentifierStarter& appIdentifier, engine::IReports& reports)
        : _appIdentifier(appIdentifier), _reports(reports) {}

    engine::Task<> Start();
    bool IsActive() const { return _isActive; }

private:
    AppIdentifierStarter& _appIdentifier;
    engine::IReports& _reports;
    bool _isActive = false;
};

class SocialSdkService final : public engine::Tracked {
public:
    explicit SocialSdkService(engine::ISocialKit& kit) : _kit(kit) {}

    // It is started only once. All calls return the same task.
    engine::Task<bool> Init();

private:
    engine::Task<> Start();

    engine::ISocialKit& _kit;
    std::optional<engine::TaskSource<bool>> _initialization;
};

// Starts the services that don't need the installation's id.
class SdkRoot {
public:
    SdkRoot(SocialSdkService& social, engine::IReports& reports) : Social(social), _reports(reports) {}

    SocialSdkService& Social;

    engine::Task<> Start();

private:
    engine::IReports& _reports;
};

}  // namespace game
