/*
 * Declares two providers that add live-ops values to a set of analytics parameters. Their
 * constructors hand the dispatcher to the base class and only store the other dependencies,
 * without using them. Values are added later, in AppendParameters, which gets the collection to
 * extend by reference.
 */
#pragma once

#include "engine/container/injected.h"
#include "services/analytics/dispatch/global_analytics_provider.h"
#include "services/analytics/dispatch/i_analytics_service.h"

namespace game {

class ILiveOpsesService;
class IWallet;
class MapLevelDataProvider;

// The luck wheel's counters, while it runs.
class DovoredoVaruGlobalAnalyticsProvider final : public GlobalAnalyticsProvider {
public:
    DovoredoVaruGlobalAnalyticsProvider(IAnalyticsService& dispatcher, engine::Lazy<ILiveOpsesService> liveOps,
                                        engine::Lazy<IWallet> wallet)
        : GlobalAnalyticsProvider(dispatcher), _liveOps(liveOps), _wallet(wallet) {}

    void AppendParameters(AnalyticsParameters& dataToAppend) override;

private:
    engine::Lazy<ILiveOpsesService> _liveOps;
    engine::Lazy<IWallet> _wallet;
};

class LiveOpsIslandsGlobalAnalyticsProvider final : public GlobalAnalyticsProvider {
public:
    LiveOpsIslandsGlobalAnalyticsProvider(IAnalyticsService& dispatcher, MapLevelDataProvider& mapLevel,
                                          engine::Lazy<IWallet> wallet)
        : GlobalAnalyticsProvider(dispatcher), _mapLevel(mapLevel), _wallet(wallet) {}

    void AppendParameters(AnalyticsParameters& dataToAppend) override;

private:
    // A plain reference, unlike the wallet's lazy handle, so the object must exist before this
    // provider and outlive it.
    MapLevelDataProvider& _mapLevel;
    engine::Lazy<IWallet> _wallet;
};

}  // namespace game
