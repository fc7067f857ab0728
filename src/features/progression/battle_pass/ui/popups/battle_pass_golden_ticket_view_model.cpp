/*
 * Fills the window that presents the paid track: the extra rewards of the purchase, a copy of
 * every level's paid reward, and the bonus in percent. SetData can be called again, since it
 * resets the extra rewards and empties the list before it fills them. Construct has to come first,
 * because the copies need the container and the icons need the configs.
 */
#include "features/progression/battle_pass/ui/popups/battle_pass_golden_ticket_view_model.h"

#include <cmath>

#include "engine/scene/define_component.h"
#include "features/progression/battle_pass/battle_pass_processor.h"
#include "features/progression/battle_pass/ui/battle_pass_view_model.h"
#include "features/progression/battle_pass/ui/cards/battle_pass_reward_view_model.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/map_configs.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::BattlePassGoldenTicketViewModel)

namespace game {

using namespace engine;

void BattlePassGoldenTicketViewModel::Construct(Container& container, IConfigManager& configs) {
    _container = &container;
    _configs = &configs;
}

void BattlePassGoldenTicketViewModel::SetData(const BattlePassProcessor& pass, const BattlePassViewModel& content) {
    const BattlePassCommonConfig& config = pass.Config();
    ShowAdditionalRewards(config);
    _content->DestroyChildren();
    for (const BattlePassLevel& level : pass.RuntimeData().Levels) {
        _rewardTemplate->CopyAs<BattlePassRewardViewModel>({.Parent = _content.Get(), .Injector = _container})
            .Init(content.ViewOf(*level.PaidReward));
    }
    // Without bonus values the bonus is 0. Otherwise the value at index 0 is a fraction that
    // becomes a percentage: 0.2 gives 20, and 0.125 gives 12.5 and so 12.
    float bonus = config.BonusEffectProcessorValues.empty() ? 0 : BonusEffectValueOf(config, 0);
    BonusEffectValue = static_cast<int>(std::lrint(bonus * 100));  // a half is rounded to the even number
}

void BattlePassGoldenTicketViewModel::ShowAdditionalRewards(const BattlePassCommonConfig& config) {
    FirstEntityRewardIcon = "";
    SecondEntityRewardIcon = "";
    FirstEntityRewardAmount = 0;
    SecondEntityRewardAmount = 0;
    UniversalKeysAmount = 0;
    // Ids and amounts are parallel lists. The index advances for every id, even one that is not
    // shown, so the pairs stay aligned; at() throws if there are fewer amounts than ids.
    for (size_t i = 0; const std::string& id : config.AdditionalPurchaseRewardIds) {
        int amount = config.AdditionalPurchaseRewardAmounts.at(i++);
        if (id == "UniversalKeys") {
            UniversalKeysAmount = amount;
        } else if (!dynamic_cast<const LevelAreaConfig*>(_configs->Get(id))) {
            // The first slot counts as free while its amount is 0. With amounts 5 and 3, the 5
            // goes to the first slot, which is then taken, so the 3 goes to the second. The choice
            // is stored before the amount changes, so icon and amount land in the same slot.
            bool isFirst = *FirstEntityRewardAmount == 0;
            (isFirst ? FirstEntityRewardIcon : SecondEntityRewardIcon) = IconPathOf(*_configs, id);
            (isFirst ? FirstEntityRewardAmount : SecondEntityRewardAmount) = amount;
        }
    }
    // HasTwoRewards is a method and not a Property, so its change has to be announced by hand,
    // once the amounts are final.
    OnPropertyChanged("HasTwoRewards");
}

}  // namespace game
