#pragma once

#include <string>
#include <vector>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "engine/math/color.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "framework/rewards/reward_entry.h"
#include "ui/rewards/chest_contents.h"
#include "ui/view_models/view_model.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class ScrollView;
}

namespace game {

class GameState;
class IConfigManager;
class RewardProcessor;
struct VisualSystemSettings;

// One kind of chest on a paid area.
struct RewardsGroupItemData {
    std::string RewardIcon;
    int RewardAmount = 0;
    std::vector<ContentItemData> ContentItems;
};

// What the chests on a paid area may hold.
class PaidAreaChests {
public:
    PaidAreaChests(IConfigManager& configs, GameState& state, RewardProcessor& rewards)
        : _configs(configs), _state(state), _rewards(rewards) {}

    // Items that aren't chests are logged and left out.
    std::vector<RewardsGroupItemData> GetRewardsInfo(const RewardEntries& chests) const;

private:
    std::vector<ContentItemData> ContentsOf(const std::string& chestId) const;

    const IConfigManager& _configs;
    const GameState& _state;
    RewardProcessor& _rewards;
};

struct RewardsGroupItemViewModel : ViewModel {
    engine::Property<bool> HasIcon{this};
    engine::Property<std::string> RewardIcon{this};
    engine::Property<int> RewardAmount{this};
    engine::ObservableList<ChestContentViewModel> Contents;

    BOUND(HasIcon, RewardIcon, RewardAmount, Contents)
    RECORD_FROM(ViewModel, RewardsGroupItemViewModel)
};

class BasePaidAreaRewardsInfoPopupViewModel : public AnimatedWindowBase {
public:
    engine::ObservableList<RewardsGroupItemViewModel> Groups;

    void Construct(VisualSystemSettings& settings) { _settings = &settings; }
    void Init(const std::vector<RewardsGroupItemData>& groups);

    BOUND(Groups)
    RECORD_FROM(AnimatedWindowBase, BasePaidAreaRewardsInfoPopupViewModel, _scrollView, _defaultContentItemIconColor)

private:
    engine::Ref<engine::ScrollView> _scrollView;
    engine::Color _defaultContentItemIconColor;
    const VisualSystemSettings* _settings = nullptr;
};

class PaidAreaRewardsInfoPopupViewModel final : public BasePaidAreaRewardsInfoPopupViewModel {
    RECORD_FROM(BasePaidAreaRewardsInfoPopupViewModel, PaidAreaRewardsInfoPopupViewModel)
};

class TwistedPaidAreaRewardsInfoPopupViewModel final : public BasePaidAreaRewardsInfoPopupViewModel {
    RECORD_FROM(BasePaidAreaRewardsInfoPopupViewModel, TwistedPaidAreaRewardsInfoPopupViewModel)
};

}  // namespace game
