#pragma once

#include "startup/base_init_service.h"

namespace game {

class IConfigManager;
class ITwistedAreaServiceAdapter;
class ITwistedParkVariantService;
class TwistedParkDailyRewardsDataProvider;
class TwistedParkDataProvider;

// Runs before the level is loaded, because the twisted sources need the park's variant.
class TwistedParkInitializer final : public BaseInitService {
public:
    TwistedParkInitializer(ApplicationEntry& entry, TwistedParkDataProvider& park,
                           TwistedParkDailyRewardsDataProvider& daily, IConfigManager& configs,
                           ITwistedAreaServiceAdapter& areas, ITwistedParkVariantService& variants)
        : BaseInitService(entry), _park(park), _daily(daily), _configs(configs), _areas(areas), _variants(variants) {}

    engine::Task<> Init() override;

private:
    TwistedParkDataProvider& _park;
    TwistedParkDailyRewardsDataProvider& _daily;
    const IConfigManager& _configs;
    ITwistedAreaServiceAdapter& _areas;
    ITwistedParkVariantService& _variants;
};

}  // namespace game
