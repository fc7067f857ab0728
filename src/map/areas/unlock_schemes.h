#pragma once

#include "engine/math/vector.h"
#include "framework/rewards/reward_entry.h"
#include "map/areas/i_unlock_scheme.h"
#include "save/config/world/map_configs.h"

namespace game {

class AnalyticsService;
class IMap;
class ITwistedAreaServiceAdapter;
class IWallet;
class LiveOpsDataProvider;

// True only without a price list. With an empty list, the area still waits for a tap.
bool OpensByItself(const LevelAreaConfig& config);
// Wands first, then the other resources.
RewardEntries PriceOf(const ResourcesLevelAreaConfig& config);
// The cell of the static source that blocks the way.
engine::Vector2Int CellOfSource(const StaticSourceLockedLevelAreaConfig& config);

// Wands, a list of resources, or both.
class ResourcesUnlockScheme final : public IUnlockScheme {
public:
    ResourcesUnlockScheme(const ResourcesLevelAreaConfig& config, AnalyticsService& analytics, IWallet& wallet)
        : _config(config), _analytics(analytics), _wallet(wallet) {}

    AreaUnlockType UnlockType() const override { return AreaUnlockType::Resources; }
    std::optional<engine::Reason> WhyLocked() const override;
    void Unlock() override;

private:
    const ResourcesLevelAreaConfig& _config;
    AnalyticsService& _analytics;
    IWallet& _wallet;
};

// A list of resources, on the twisted island.
class TwistedUnlockScheme final : public IUnlockScheme {
public:
    TwistedUnlockScheme(const TwistedLevelAreaConfig& config, AnalyticsService& analytics, IWallet& wallet)
        : _config(config), _analytics(analytics), _wallet(wallet) {}

    AreaUnlockType UnlockType() const override { return AreaUnlockType::Twisted; }
    std::optional<engine::Reason> WhyLocked() const override;
    void Unlock() override;

private:
    const TwistedLevelAreaConfig& _config;
    AnalyticsService& _analytics;
    IWallet& _wallet;
};

// Paid for outside of the game.
class IAPUnlockScheme final : public IUnlockScheme {
public:
    AreaUnlockType UnlockType() const override { return AreaUnlockType::IAP; }
    std::optional<engine::Reason> WhyLocked() const override { return std::nullopt; }
    void Unlock() override {}
};

// The same, but only while a park event runs, or when the whole park is healed.
class TwistedIapUnlockScheme final : public IUnlockScheme {
public:
    TwistedIapUnlockScheme(LiveOpsDataProvider& liveOps, ITwistedAreaServiceAdapter& twistedAreas)
        : _liveOps(liveOps), _twistedAreas(twistedAreas) {}

    AreaUnlockType UnlockType() const override { return AreaUnlockType::TwistedIAP; }
    std::optional<engine::Reason> WhyLocked() const override;
    void Unlock() override {}

private:
    LiveOpsDataProvider& _liveOps;
    ITwistedAreaServiceAdapter& _twistedAreas;
};

// Can be unlocked when the static source that blocks the way is gone.
class StaticSourceLockedUnlockScheme final : public IUnlockScheme {
public:
    StaticSourceLockedUnlockScheme(const StaticSourceLockedLevelAreaConfig& config, IMap& map)
        : _config(config), _map(map) {}

    AreaUnlockType UnlockType() const override { return AreaUnlockType::StaticSource; }
    std::optional<engine::Reason> WhyLocked() const override;
    void Unlock() override {}

private:
    const StaticSourceLockedLevelAreaConfig& _config;
    IMap& _map;
};

}  // namespace game
