#pragma once

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "board/chains/entity_chain.h"
#include "engine/container/injected.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class GameState;
class IConfigManager;
class IEventRouter;
class IMap;
class ItemBookService;

// Whether a search of a chain may answer with the very item that it starts from.
enum class ChainGetterMethod {
    All = 0,
    IgnoreSelf = 1,
    IgnoreSelfActive = 2,  // only with one that is not activated yet
};

// Answers every question about merge chains, and records which items the player has seen.
class EntityChainService final : public IConfigRequester {
public:
    EntityChainService(IConfigManager& configs, GameState& state, engine::Lazy<IMap> map, AnalyticsService& analytics,
                       ItemBookService& book, IEventRouter& events);

    void LoadConfigs() override;

    // Good for the whole game scene, in the order of the configs.
    const std::vector<EntityChain>& Chains() const { return _chains; }
    // The first that fits, or null.
    const EntityChain* GetChainOfEntity(std::string_view entityId) const;
    const EntityChain* GetChain(std::string_view chainId) const;
    // From 0; -1 for an item of no chain.
    int GetLevelInChain(std::string_view entityId) const;
    // Whether any chain holds both.
    bool IsEntityIdInItemChain(std::string_view itemId, std::string_view entityId) const;
    // Whether enough of its kind make something.
    bool IsMergable(const GameEntity& entity) const;
    // One within the player's reach: of this item, or else of the highest lower level of its chain. Null without any.
    EntityPtr GetEntityInChain(std::string_view entityId, ChainGetterMethod method) const;

    // ---- what the player has seen
    bool IsEntityExplored(std::string_view entityId) const;
    bool IsEntityCollected(std::string_view entityId) const;
    bool IsChainStarted(const EntityChain& chain) const;
    bool IsChainFinished(const EntityChain& chain) const;
    std::optional<std::string> GetEntityWithUncollectedExploreReward(
        std::span<const EntityChainConfig* const> chains) const;
    void AddExploredEntity(const std::string& entityId);

private:
    void Subscribe();
    void ExploreActive(const Entities& entities);
    void ExploreArea(int areaIndex);
    void ExploreUncovered(const Entities& entities);

    const IConfigManager& _configs;
    GameState& _state;
    engine::Lazy<IMap> _map;
    AnalyticsService& _analytics;
    ItemBookService& _book;
    IEventRouter& _events;
    std::vector<EntityChain> _chains;
    DisposableCollection _subscriptions;
};

}  // namespace game
