/*
 * Builds a tile for each reward and keeps them in order, so that flights can start from them
 * later. Show clears the old tiles, picks the template for the new number and then calls Add for
 * each reward.
 */
#include "ui/rewards/reward_list.h"

#include "engine/scene/define_component.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/i_config_manager.h"
#include "ui/effects/pop_up.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::RewardList)

namespace game {

using namespace engine;

void RewardList::Construct(Container& container, IConfigManager& configs) {
    _container = &container;
    _configs = &configs;
}

void RewardList::Show(std::span<const RewardEntry> rewards) {
    constexpr size_t kFitAcross = 3;
    Clear();
    // This must be set before the first Add, which reads it. Three rewards still use the normal
    // tile; four use the crowded one if there is one.
    _isCrowded = _crowdedTileTemplate && rewards.size() > kFitAcross;
    for (const RewardEntry& reward : rewards) Add(reward.ResourceID, reward.Amount);
}

RewardViewModelBehaviour& RewardList::Add(const std::string& rewardId, int amount, RewardRarity rarity) {
    const TemplateRef& source = _isCrowded ? _crowdedTileTemplate : _tileTemplate;
    auto& tile = source->CopyAs<RewardViewModelBehaviour>({.Parent = &Owner(), .Injector = _container});
    tile.SetData(rewardId, IconPathOf(*_configs, rewardId), amount, rarity);
    // The size before the push is the tile's place in the order of appearance.
    if (_popsUp) PopUp(tile.Owner(), static_cast<int>(_tiles.size()));
    _tiles.push_back(tile);
    return tile;
}

void RewardList::Clear() {
    // The list is emptied before the tiles are destroyed, and null tiles are skipped.
    for (const auto& tile : std::exchange(_tiles, {})) {
        if (tile) tile->Owner().Destroy();
    }
}

}  // namespace game
