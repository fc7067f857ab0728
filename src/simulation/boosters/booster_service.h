/*
 * Decides whether an id names a booster by looking for its config, and takes three forms of use: a
 * general booster, a booster with a target entity, and an instant booster given only by id. The
 * collaborators are kept as references, so they must outlive the service. The animation helper is
 * held through a Lazy wrapper instead of a plain reference.
 */
#pragma once

#include "engine/container/injected.h"
#include "simulation/boosters/i_booster_service.h"

namespace game {

class AnalyticsService;
class BoosterAnimationHelper;
class BoosterFactory;
class ICommandsProcessor;
class IConfigManager;
class IEventProvider;
class MapLevelDataProvider;
class MapLevelService;
struct BoosterConfig;

class BoosterService final : public IBoosterService {
public:
    BoosterService(IConfigManager& configs, IEventProvider& events, ICommandsProcessor& commands,
                   BoosterFactory& factory, MapLevelService& mapLevels, AnalyticsService& analytics,
                   MapLevelDataProvider& mapLevel, engine::Lazy<BoosterAnimationHelper> animations)
        : _configs(configs),
          _events(events),
          _commands(commands),
          _factory(factory),
          _mapLevels(mapLevels),
          _analytics(analytics),
          _mapLevel(mapLevel),
          _animations(animations) {}

    // An unknown id is an ordinary answer here: FindConfig gives null and the result is false.
    bool IsBooster(std::string_view id) const override { return FindConfig(id) != nullptr; }
    bool IsInstantBooster(std::string_view id) const override;
    void OnGetBooster(std::string_view boosterId, const CurrencyEventData& analytics) override;
    void UseGeneralBooster(std::shared_ptr<Booster> booster) override;
    void UseTargetBooster(std::shared_ptr<TargetBooster> booster, EntityPtr target) override;
    void UseInstantBooster(std::string_view boosterId) override;

private:
    const BoosterConfig* FindConfig(std::string_view id) const;
    // Returns a reference, so unlike FindConfig it has no null with which to report an unknown id.
    const BoosterConfig& RequireConfig(std::string_view id) const;
    void AnnounceUse(Booster& booster, std::string_view targetId);
    void Report(const BoosterConfig& config, std::string_view action, std::string_view category,
                std::string_view itemId);

    // Const, although the constructor takes a mutable reference: the service only reads configs
    // through it.
    const IConfigManager& _configs;
    IEventProvider& _events;
    ICommandsProcessor& _commands;
    BoosterFactory& _factory;
    MapLevelService& _mapLevels;
    AnalyticsService& _analytics;
    MapLevelDataProvider& _mapLevel;
    engine::Lazy<BoosterAnimationHelper> _animations;
};

}  // namespace game
