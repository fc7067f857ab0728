/*
 * Builds what the house windows share: rows of stars, lists of upgrades and pictures from an item
 * chain. Both list functions clear their target first, so a repeated call replaces the contents.
 */
#include "features/buildings/houses/ui/windows/house_window_items.h"

#include <algorithm>
#include <stdexcept>
#include <vector>

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "engine/binding/define_bound.h"
#include "engine/strings/format.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/view_models/icon_path.h"

DEFINE_VIEW_MODEL(game::RankItemViewModel)
DEFINE_VIEW_MODEL(game::HouseRewardItemViewModel)
DEFINE_VIEW_MODEL(game::UpgradeItemViewModel)

namespace game {

using namespace engine;

void ShowRankStars(ObservableList<RankItemViewModel>& stars, int count, float filled) {
    stars.Clear();
    // Each star takes what the ones before it leave: 2.5 over four stars gives 2.5, 1.5, 0.5 and
    // -0.5, clamped to 1, 1, 0.5 and 0.
    for (int star = 0; star < count; ++star) stars.Add().Fill = std::clamp(filled - static_cast<float>(star), 0.f, 1.f);
}

void ShowUpgrades(ObservableList<UpgradeItemViewModel>& upgrades, const GameEntity& house,
                  const IConfigManager& configs) {
    upgrades.Clear();
    const HouseRankUpgradeConfig* config = house.Get<HouseComponent>().UpgradeConfig;
    // Without an upgrade config the list stays empty.
    for (size_t i = 0; config && i < config->ResourceIDs.size(); ++i) {
        UpgradeItemViewModel& item = upgrades.Add();
        item.ID = config->ResourceIDs[i];
        item.ResourceIcon = IconPathOf(configs, config->ResourceIDs[i]);
        // Throws if there are fewer amounts than ids.
        item.ResourceAmount = config->RatingAmounts.at(i);
        // Of three items the first two get an arrow.
        item.IsWithNextArrow = i + 1 < config->ResourceIDs.size();
    }
}

std::string ChainIconOf(const EntityChainService& chains, const GameEntity& house, int level) {
    const EntityChain* chain = chains.GetChainOfEntity(house.Id());
    if (!chain) throw std::invalid_argument(Format("{0} ends no chain.", house));
    const std::vector<const GameEntityConfig*>& items = chain->EntityConfigs;
    // In a chain of 5, level -3 is index 2. A level past either end throws, as a negative index
    // becomes a huge unsigned one.
    const GameEntityConfig* item = items.at(level < 0 ? std::ssize(items) + level : level);
    return item ? item->IconPath : "";
}

}  // namespace game
