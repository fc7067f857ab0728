/*
 * Fills in the segments of the wheel and the row of progress dots from configs and level numbers.
 * Show sets a segment up from its reward; PlayWon and Claim then play its win, and Claim leaves it
 * in the state Show would give a claimed reward.
 */
#include "liveops/events/sand/ui/lottery_wheel_parts.h"

#include "economy/currencies/currency_service.h"
#include "engine/animation/animator.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"
#include "ui/switchers/state_switchers.h"

namespace game {
using LotteryElementStateSwitcher = BaseStateSwitcher<LotteryStateType>;
}

DEFINE_COMPONENT(game::LotteryElementStateSwitcher)
DEFINE_COMPONENT(game::LotteryElementViewModel)
DEFINE_COMPONENT(game::LotteryProgressDotViewModel)
DEFINE_COMPONENT(game::LotteryProgressPanelViewModel)

namespace game {

using namespace engine;

void LotteryElementViewModel::Show(const LotteryRewardsConfig& reward, const IConfigManager& configs, bool isClaimed) {
    const auto* item = configs.Get<BaseGameConfig>(reward.RewardItem);
    // An item without a config gets an empty icon path rather than an error.
    Icon = item ? item->IconPath : std::string();
    IsCurrency = CurrencyService::IsCurrency(reward.RewardItem);
    Text = ToText(reward.RewardAmount);
    IsClaimed = isClaimed;
    // Claimed goes before rare: a rare reward already won shows Completed, not Gold.
    if (isClaimed) {
        State = LotteryStateType::Completed;
    } else {
        State = reward.IsRewardRare ? LotteryStateType::Gold : LotteryStateType::Default;
    }
}

void LotteryElementViewModel::PlayWon() { animator->Play("Won"); }

void LotteryElementViewModel::Claim() {
    State = LotteryStateType::Completed;
    IsClaimed = true;
    animator->Play("Claimed");
}

void LotteryProgressPanelViewModel::SetInfo(int currentLevel, int totalLevels) {
    // Only logged: the dots that exist are still set, and the levels beyond them go without one.
    if (std::ssize(dots) < totalLevels) LogError("levels count is more than total dots count");
    for (int i = 0; i < std::ssize(dots); ++i) {
        dots[i]->Owner().SetActive(totalLevels > 1 && i < totalLevels);
        // Levels count from 0, so level 1 of 3 lights the first two dots and leaves the third
        // dark.
        dots[i]->IsDone = currentLevel >= i;
    }
}

}  // namespace game
