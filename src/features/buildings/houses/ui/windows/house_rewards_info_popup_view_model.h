#pragma once

#include <string>
#include <vector>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "features/buildings/houses/ui/windows/house_window_items.h"
#include "ui/view_models/view_model.h"
#include "ui/windows/animated_window_base.h"

namespace game {

// What a house gives at each of its ranks.
struct HouseRewardsInfo {
    struct Rank {
        bool IsUpgraded = false;  // whether the house has reached this rank
        std::vector<std::string> Icons;
    };
    std::string HouseIcon;
    std::vector<Rank> Ranks;
};

// One line of the list, for one rank.
class HouseRankRewardsViewModel : public ViewModel {
public:
    engine::Property<int> StarsAmount{this};  // the rank, counted from 0
    engine::Property<int> ItemsAmount{this};
    engine::Property<bool> IsUpgraded{this};
    engine::ObservableList<RankItemViewModel> Stars;
    engine::ObservableList<HouseRewardItemViewModel> Items;

    BOUND(StarsAmount, ItemsAmount, IsUpgraded, Stars, Items)
    RECORD_FROM(ViewModel, HouseRankRewardsViewModel)
};

class HouseRewardsInfoPopupViewModel : public AnimatedWindowBase {
public:
    engine::Property<std::string> HouseIcon{this};
    engine::ObservableList<HouseRankRewardsViewModel> Ranks;

    void Init(const HouseRewardsInfo& info);

    BOUND(HouseIcon, Ranks)
    RECORD_FROM(AnimatedWindowBase, HouseRewardsInfoPopupViewModel)
};

}  // namespace game
