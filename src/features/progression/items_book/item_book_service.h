#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/container/injected.h"

namespace game {

class GameState;
class IConfigManager;
class IObsoleteEntitiesService;
class ItemsBookDataProvider;
class PlayerDataProvider;
struct EntityChainConfig;
struct ExploredEntityData;
struct ItemBookSettings;
struct ItemsBookConfig;

using ChainConfigList = std::vector<const EntityChainConfig*>;

// The record of the items that the player has seen, on whatever map level, and the books of the loaded one.
class ItemBookService {
public:
    ItemBookService(ItemsBookDataProvider& book, IConfigManager& configs, PlayerDataProvider& player,
                    const ItemBookSettings& settings, GameState& state, engine::Lazy<IObsoleteEntitiesService> obsolete)
        : _book(book), _configs(configs), _player(player), _settings(settings), _state(state), _obsolete(obsolete) {}

    // ---- of the loaded level, in the order of the configs
    std::vector<const ItemsBookConfig*> BookConfigs;
    ChainConfigList ChainConfigs;
    // Keys of the texts that stand in for a chain of which nothing has been found.
    std::string TitleHidden;
    std::string DescriptionHidden;

    void Init();
    // If several books list a chain, only the first one shows it.
    const ChainConfigList& BookChains(const ItemsBookConfig& book) const { return _bookChains.at(&book); }

    // False when the item was known already, or belongs to an event that is over.
    bool TryAddExploredEntity(std::string_view entityId);
    // The player has opened a chest of this kind.
    void NoteOpened(std::string_view entityId);
    bool WasOpened(std::string_view entityId) const;
    // Forgets the chain's items, so that the player can find them again.
    void Forget(const EntityChainConfig& chain);
    bool IsEntityExplored(std::string_view entityId) const;
    // Whether the player has taken the reward for finding it.
    bool IsEntityCollected(std::string_view entityId) const;
    // Whether the player has found one of its items, but not taken the reward for that.
    bool HasUncollectedReward(const EntityChainConfig& chain) const;
    bool HasUncollectedReward(const ChainConfigList& chains) const;
    // The first find that the filter accepts, in the order of discovery; null when there is none.
    const ExploredEntityData* GetExploredEntityData(engine::FunctionRef<bool(const ExploredEntityData&)> filter) const;

private:
    bool HasLiveCopy(std::string_view entityId) const;

    ItemsBookDataProvider& _book;
    const IConfigManager& _configs;
    const PlayerDataProvider& _player;
    const ItemBookSettings& _settings;
    const GameState& _state;
    engine::Lazy<IObsoleteEntitiesService> _obsolete;
    std::map<const ItemsBookConfig*, ChainConfigList> _bookChains;
    std::vector<std::string> _eventSourceIds;  // an event's sources; found only while one of them stands on the board
};

}  // namespace game
