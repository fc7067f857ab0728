#pragma once

#include <optional>
#include <string>

#include "net/log_in/server_profile_info.h"
#include "services/analytics/dispatch/global_analytics_provider.h"
#include "services/analytics/dispatch/i_analytics_service.h"

namespace game {

class AnalyticsDataProvider;
class AnalyticsService;

// The player's groups in the server's tests.
class AbGroupAnalyticsProvider final : public GlobalAnalyticsProvider {
public:
    AbGroupAnalyticsProvider(IAnalyticsService& dispatcher, AnalyticsService& analytics, AnalyticsDataProvider& data,
                             IServerProfileInfo& profile)
        : GlobalAnalyticsProvider(dispatcher), _analytics(analytics), _data(data), _profile(profile) {}

    // Sends analytics for the groups that he has joined or left since the last run.
    void Init();
    void AppendParameters(AnalyticsParameters& dataToAppend) override;

private:
    AnalyticsService& _analytics;
    AnalyticsDataProvider& _data;
    IServerProfileInfo& _profile;
    std::optional<std::string> _groups;
};

}  // namespace game
