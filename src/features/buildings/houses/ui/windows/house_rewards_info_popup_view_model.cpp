/*
 * Turns a prepared table of rewards into one line for each rank, with its stars and icons. All
 * data comes from the argument, so neither the house nor a service is needed.
 */
#include "features/buildings/houses/ui/windows/house_rewards_info_popup_view_model.h"

#include "engine/binding/define_bound.h"
#include "engine/scene/define_component.h"

DEFINE_VIEW_MODEL(game::HouseRankRewardsViewModel)
DEFINE_COMPONENT(game::HouseRewardsInfoPopupViewModel)

namespace game {

using namespace engine;

void HouseRewardsInfoPopupViewModel::Init(const HouseRewardsInfo& info) {
    HouseIcon = info.HouseIcon;
    Ranks.Clear();
    const auto rankCount = static_cast<int>(info.Ranks.size());
    for (int rank = 0; rank < rankCount; ++rank) {
        HouseRankRewardsViewModel& line = Ranks.Add();
        // Counts from 0, while the stars below include the rank itself: rank 1 of 4 gives 1 here
        // and two filled stars.
        line.StarsAmount = rank;
        line.IsUpgraded = info.Ranks[rank].IsUpgraded;
        line.ItemsAmount = static_cast<int>(info.Ranks[rank].Icons.size());
        ShowRankStars(line.Stars, rankCount, static_cast<float>(rank + 1));
        for (const std::string& icon : info.Ranks[rank].Icons) line.Items.Add().ResourceIcon = icon;
    }
}

}  // namespace game
