/*
 * Joins two roles in one object: as a config requester it picks up the config version, and as a
 * global provider it adds parameters to a given set. Only _configVersion is carried from the first
 * role to the second. The services are held as references and must outlive this object.
 */
#pragma once

#include "engine/container/injected.h"
#include "engine/json/json.h"
#include "net/log_in/server_profile_info.h"
#include "save/config/i_config_requester.h"
#include "services/analytics/dispatch/global_analytics_provider.h"
#include "services/analytics/dispatch/i_analytics_service.h"

namespace game {

class AnalyticsDataProvider;
class IAnalyticsFacts;
class IConfigManager;
class ISaveDataRepository;
class LiveEventsHelper;
class MapLevelDataProvider;
class PlayerDataProvider;

// The global parameters from the record of AnalyticsDataProvider: about the player, the session and the build.
class AnalyticsDataParameters final : public GlobalAnalyticsProvider, public IConfigRequester {
public:
    // The dispatcher goes straight to the base class, while the other arguments are only stored,
    // so nothing is read from them during construction.
    AnalyticsDataParameters(IAnalyticsService& dispatcher, AnalyticsDataProvider& data, PlayerDataProvider& player,
                            MapLevelDataProvider& mapLevel, ISaveDataRepository& repository,
                            IServerProfileInfo& profile, IConfigManager& configs,
                            engine::InScene<IAnalyticsFacts> facts, engine::InScene<LiveEventsHelper> liveEvents)
        : GlobalAnalyticsProvider(dispatcher),
          _data(data),
          _player(player),
          _mapLevel(mapLevel),
          _repository(repository),
          _profile(profile),
          _configs(configs),
          _facts(facts),
          _liveEvents(liveEvents) {}

    void LoadConfigs() override;
    void AppendParameters(AnalyticsParameters& dataToAppend) override;

private:
    AnalyticsDataProvider& _data;
    PlayerDataProvider& _player;
    MapLevelDataProvider& _mapLevel;
    ISaveDataRepository& _repository;
    IServerProfileInfo& _profile;
    IConfigManager& _configs;
    // The two scene handles are asked again on each append and may give null, so a pointer from
    // them must not be kept between calls.
    engine::InScene<IAnalyticsFacts> _facts;
    engine::InScene<LiveEventsHelper> _liveEvents;
    // Stays a default Json until LoadConfigs has run, and also afterwards if the configs have no
    // version.
    engine::Json _configVersion;
};

}  // namespace game
