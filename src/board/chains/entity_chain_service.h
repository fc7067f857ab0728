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

// Whether a search of a chain may return the item that it starts from.
enum class ChainGetterMethod {
    All = 0,
    IgnoreSelf = 1,
    IgnoreSelfActive = 2,  // may return it only if it isn't activated yet
};

// Answers every question about merge chains, and records which items the player has seen.
class EntityChainService final : public IConfigRequester {
public:
    EntityChainService(IConfigManager& configs, GameState& state, engine::Lazy<IMap> map, AnalyticsService& analytics,
                       ItemBookService& book, IEventRouter& events);

    void LoadConfigs() override;

    // Valid as long as the game's scene, in the order of the configs.
    const std::vector<EntityChain>& Chains() const { return _chains; }
    // The first chain that contains the item, or null.
    const EntityChain* GetChainOfEntity(std::string_view entityId) const;
    const EntityChain* GetChain(std::string_view chainId) const;
    // Counts from 0; -1 for an item that is in no chain.
    int GetLevelInChain(std::string_view entityId) const;
    // Whether there is a chain that contains both.
    bool IsEntityIdInItemChain(std::string_view itemId, std::string_view entityId) const;
    // Whether enough items of this kind merge into something.
    bool IsMergable(const GameEntity& entity) const;
    // An entity that the player can reach: this item, or else the highest lower level of its chain. Null when there is
    // none.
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
