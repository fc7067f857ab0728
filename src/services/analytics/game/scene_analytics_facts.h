/*
 * Implements the analytics facts on top of the game's own services. They are held as references,
 * so they must outlive this object, which has no other state than these and one lazy handle. The
 * queries are const and return values, except BoardEntities, which returns a view of entities that
 * the state owns.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/container/injected.h"
#include "services/analytics/game/i_analytics_facts.h"

namespace game {

class GameState;
class ICharacterProductService;
class ICharacterService;
class IEnergyService;
class IManufacturingHelperService;
class IMap;
class IProductService;
class IQuestService;
class IWallet;

// Reads the values from the game's scene.
class SceneAnalyticsFacts final : public IAnalyticsFacts {
public:
    // The lazy orders handle is only stored here, and is first dereferenced when
    // IsBoostedProduction is called.
    SceneAnalyticsFacts(GameState& state, IMap& map, IWallet& wallet, IEnergyService& energy, IQuestService& quests,
                        ICharacterService& characters, IManufacturingHelperService& manufacturing,
                        IProductService& products, engine::Lazy<ICharacterProductService> orders)
        : _state(state),
          _map(map),
          _wallet(wallet),
          _energy(energy),
          _quests(quests),
          _characters(characters),
          _manufacturing(manufacturing),
          _products(products),
          _orders(orders) {}

    std::span<const EntityPtr> BoardEntities() const override;
    int UsableCells() const override;
    int EmptyCells() const override;
    bool IsFreeEnergy() const override;
    bool IsBoostedProduction() const override;
    int UnfinishedProgressQuests() const override;

    RewardEntries HeldIngredients() const override;
    RewardEntries HeldGoods() const override;
    RewardEntries HeldTools() const override;
    RewardEntries AllIngredients() const override;

private:
    // Gives one entry for each id in the given order, so a repeated id gives a repeated entry.
    RewardEntries AmountsOf(const std::vector<std::string>& ids) const;
    // Builds on AmountsOf and drops what the player has none of. An empty result can also mean
    // that no level is loaded.
    RewardEntries Held(const std::vector<std::string>& ids) const;

    GameState& _state;
    IMap& _map;
    IWallet& _wallet;
    IEnergyService& _energy;
    IQuestService& _quests;
    ICharacterService& _characters;
    IManufacturingHelperService& _manufacturing;
    IProductService& _products;
    engine::Lazy<ICharacterProductService> _orders;
};

}  // namespace game
