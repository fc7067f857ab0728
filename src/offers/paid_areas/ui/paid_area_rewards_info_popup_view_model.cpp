/*
 * Builds the popup that shows which chests a paid area gives and what can drop from them.
 * GetRewardsInfo turns reward entries into plain group data, asking ContentsOf for the drops of
 * each chest, and Init copies that data into the view models. The contents are read from a chest
 * entity on the map, so the config alone isn't enough.
 */
#include "offers/paid_areas/ui/paid_area_rewards_info_popup_view_model.h"

#include <optional>

#include "board/entities/entity_lists.h"
#include "economy/rewards/reward_processor.h"
#include "engine/binding/define_bound.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/ui/widgets/scroll_view.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/settings/visual_system_settings.h"

DEFINE_VIEW_MODEL(game::RewardsGroupItemViewModel)
DEFINE_COMPONENT(game::BasePaidAreaRewardsInfoPopupViewModel)
DEFINE_COMPONENT(game::PaidAreaRewardsInfoPopupViewModel)
DEFINE_COMPONENT(game::TwistedPaidAreaRewardsInfoPopupViewModel)

namespace game {

using namespace engine;

std::vector<RewardsGroupItemData> PaidAreaChests::GetRewardsInfo(const RewardEntries& chests) const {
    std::vector<RewardsGroupItemData> groups;
    for (const RewardEntry& reward : chests) {
        if (const auto* chest = _configs.Get<CollectionConfig>(reward.ResourceID)) {
            groups.push_back({chest->IconPath, reward.Amount, ContentsOf(chest->Id)});
        } else {
            // Other rewards are skipped, so two entries with one chest among them give one group.
            LogError("Trying to show non-collection reward: " + reward.ResourceID);
        }
    }
    return groups;
}

std::vector<ContentItemData> PaidAreaChests::ContentsOf(const std::string& chestId) const {
    EntityPtr chest = FirstWithId(_state, chestId);
    if (!chest) {
        LogError("There is no collection with id " + chestId + " on the map!");
        // The caller still adds the group, so the chest appears with its icon and amount but
        // without contents.
        return {};
    }
    // Has to run for this chest before the loop, because DescribeDraw works with the same reward
    // processor.
    _rewards.CalculatePrefixes(chest.get());
    std::vector<ContentItemData> contents;
    for (const RewardUnitConfig* unit : chest->Get<IHasWeightedRewards>().PossibleRewards) {
        if (!unit) {
            LogError("Missed reward unit for collection '" + chestId + "'");
        } else if (unit->Items.empty()) {
            LogError("No rewards in reward unit '" + unit->Id + "'");
        } else if (std::optional<ContentItemData> content = DescribeDraw(*unit, _rewards, _configs)) {
            contents.push_back(std::move(*content));
        }
    }
    return contents;
}

void BasePaidAreaRewardsInfoPopupViewModel::Init(const std::vector<RewardsGroupItemData>& groups) {
    // Lets Init be called again on the same popup without keeping the old groups.
    Groups.Clear();
    for (const RewardsGroupItemData& data : groups) {
        RewardsGroupItemViewModel& group = Groups.Add();
        group.HasIcon = !data.RewardIcon.empty();
        group.RewardIcon = data.RewardIcon;
        group.RewardAmount = data.RewardAmount;
        for (const ContentItemData& content : data.ContentItems)
            group.Contents.Add().Init(content, *_settings, _defaultContentItemIconColor);
    }
    // Comes last, when the groups are in place.
    _scrollView->SetNormalizedPosition({0, 1});
}

}  // namespace game
