#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "engine/records/describe.h"
#include "engine/tasks/task.h"

namespace engine {
class Container;
}

namespace game {

class AnalyticsService;
class GameState;
class ICommandsProcessor;
class IEntityOfferProcessor;
class IMap;
class IWallet;
class OfferObjectView;
struct EntityOfferConfig;
struct OfferSystemSettings;

// Rules that the debug menu may lift.
enum class EntityOfferOverrideFlags {
    None = 0,
    IgnoreAlreadySpawned = 1,
    IgnoreSameTriggerDelay = 2,
    IgnoreSameOfferDelay = 4,
    IgnoreSameCategory = 8,
    IgnoreProbability = 16,
    IgnoreMissingCategory = 32,
    All = -1,
};
ENUM_NAMES(EntityOfferOverrideFlags, None, IgnoreAlreadySpawned, IgnoreSameTriggerDelay, IgnoreSameOfferDelay,
           IgnoreSameCategory, IgnoreProbability, IgnoreMissingCategory, All)

// Decides whether a board offer may come, shows it and sells it: a single item that floats over the board for a price.
class EntityOfferService {
public:
    EntityOfferService(engine::Container& container, GameState& state, const OfferSystemSettings& settings,
                       engine::Lazy<IMap> map, IWallet& wallet, ICommandsProcessor& commands,
                       AnalyticsService& analytics, engine::All<IEntityOfferProcessor> processors)
        : _container(container),
          _state(state),
          _settings(settings),
          _map(map),
          _wallet(wallet),
          _commands(commands),
          _analytics(analytics),
          _processors(std::move(processors)) {}

    // Called at every level load.
    void Initialize();

    bool CanCreateOffer(const EntityOfferConfig& offer) const;
    void RequestOfferCreation(engine::Vector2Int cell, const EntityOfferConfig& offer);
    engine::Task<> CreateOffer(engine::Vector2Int cell, const EntityOfferConfig* offer);
    engine::Task<> BuyOffer(const EntityOfferConfig* offer);
    void RemoveOfferView(OfferObjectView& view);

    void SetOverride(EntityOfferOverrideFlags flags) { _overrideFlags = flags; }
    bool HasOverrideFlag(EntityOfferOverrideFlags flag) const;
    static void Log(const std::string& message);

private:
    OfferObjectView* FindView(const EntityOfferConfig& offer) const;
    // Why the offer can't come now; empty when it can.
    std::string RefusalOf(const EntityOfferConfig& offer) const;
    void Report(const EntityOfferConfig& offer, std::string_view action);

    engine::Container& _container;
    GameState& _state;
    const OfferSystemSettings& _settings;
    engine::Lazy<IMap> _map;
    const IWallet& _wallet;
    ICommandsProcessor& _commands;
    AnalyticsService& _analytics;
    engine::All<IEntityOfferProcessor> _processors;
    // The real time at which each offer's view was last removed.
    std::map<const EntityOfferConfig*, double> _spawnTimes;
    EntityOfferOverrideFlags _overrideFlags = EntityOfferOverrideFlags::None;
};

}  // namespace game
