#include "features/buildings/characters/ui/character_explored_popup_view_model.h"

#include "engine/scene/define_component.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/entities/character_configs.h"
#include "simulation/entities/game_entity.h"
#include "ui/rewards/popup_rewards_animator.h"
#include "ui/rewards/reward_list.h"

DEFINE_COMPONENT(game::CharacterExploredPopupViewModel)

namespace game {

void CharacterExploredPopupViewModel::Init(const GameEntity& character, ShownWallet::Withheld rewards) {
    const auto& config = character.ConfigAs<CharacterConfig>();
    Icon = config.ExploreRewardPopupIcon;
    Name = config.Name;
    Description = config.Description;
    _rewards->Show(CombineResources(config.ExploreRewardResourceIDs, config.ExploreRewardResourceValues));
    popupRewardsAnimator->PaidBefore = std::move(rewards);
    OnPropertyChanged("Icon", "Name", "Description");
}

void CharacterExploredPopupViewModel::OnBeforeClose() {
    popupRewardsAnimator->PlayRewardsFlight(_rewards->Tiles(), nullptr).Forget();
}

}  // namespace game
