/*
 * Answers what analytics asks about the running game by reading the state, the map, the wallet and
 * the feature services at the moment of each call, without keeping copies. Cell counts are 0 and
 * the held lists are empty while no level is loaded. The held lists share one path: ids from a
 * service, amounts from the wallet, then a filter.
 */
#include "services/analytics/game/scene_analytics_facts.h"

#include "economy/energy/i_energy_service.h"
#include "features/buildings/i_character_product_service.h"
#include "features/buildings/i_character_service.h"
#include "features/buildings/i_product_service.h"
#include "features/production/i_manufacturing_helper_service.h"
#include "features/progression/i_quest_service.h"
#include "map/i_map.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"

namespace game {

// The span looks into the state's own container, so it must not be kept across a change of
// Entities.
std::span<const EntityPtr> SceneAnalyticsFacts::BoardEntities() const { return _state.Entities; }

int SceneAnalyticsFacts::UsableCells() const {
    // Static cells are among the available ones but can't be used: 60 available and 12 static
    // cells give 48.
    return _map.IsLevelLoaded() ? _map.GetAvailableCellCount() - _map.GetStaticCellCount() : 0;
}

int SceneAnalyticsFacts::EmptyCells() const { return _map.IsLevelLoaded() ? _map.GetEmptyCellCount() : 0; }

bool SceneAnalyticsFacts::IsFreeEnergy() const { return _energy.IsFreeEnergy(); }

bool SceneAnalyticsFacts::IsBoostedProduction() const { return _orders->IsBoostedProduction(); }

int SceneAnalyticsFacts::UnfinishedProgressQuests() const { return _quests.UnfinishedProgressQuestCount(); }

RewardEntries SceneAnalyticsFacts::HeldIngredients() const { return Held(_characters.GetCurrentIngredientIds()); }

RewardEntries SceneAnalyticsFacts::HeldGoods() const { return Held(_manufacturing.GetAvailableGoods()); }

RewardEntries SceneAnalyticsFacts::HeldTools() const { return Held(_products.GetAllTools()); }

// Unlike the held lists, this one keeps ids with an amount of 0 and doesn't depend on a loaded
// level.
RewardEntries SceneAnalyticsFacts::AllIngredients() const { return AmountsOf(_products.GetAllIngredients()); }

RewardEntries SceneAnalyticsFacts::AmountsOf(const std::vector<std::string>& ids) const {
    RewardEntries amounts;
    for (const std::string& id : ids) amounts.emplace_back(id, _wallet.GetCurrencyAmount(id));
    return amounts;
}

RewardEntries SceneAnalyticsFacts::Held(const std::vector<std::string>& ids) const {
    if (!_map.IsLevelLoaded()) return {};
    RewardEntries held = AmountsOf(ids);
    // Amounts of 5, 0 and 2 leave the entries with 5 and 2, in their old order.
    std::erase_if(held, [](const RewardEntry& entry) { return entry.Amount <= 0; });
    return held;
}

}  // namespace game
