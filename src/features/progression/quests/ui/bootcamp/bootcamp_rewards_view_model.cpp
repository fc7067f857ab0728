/*
 * Plays the opening of the bootcamp gift and sends its contents on their way. SetData prepares the
 * closed gift and caches its reward object, the first Close opens it and the second really closes
 * the window. While closing, the tiles fly off, and the cached object then spawns its rewards in
 * the world.
 */
#include "features/progression/quests/ui/bootcamp/bootcamp_rewards_view_model.h"

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"
#include "features/progression/quests/quest_service.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "ui/rewards/popup_rewards_animator.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/rewards/tiles_without_items.h"
#include "ui/sounds/play_ui_sound.h"

DEFINE_COMPONENT(game::BootcampRewardsViewModel)

namespace game {

using namespace engine;

void BootcampRewardsViewModel::Construct(IConfigManager& configs, QuestService& quests, GameState& state) {
    _configs = &configs;
    _quests = &quests;
    _state = &state;
}

void BootcampRewardsViewModel::SetData() {
    _rewards->Show(_quests->BootcampRewards());
    _rewardsAnimator->Rebind();
    _giftGraphic->SetAnimation(0, closedAnimationName, true);
    IsOpened = false;
    // The newest reward object belongs to this gift, unless it already has a view: then the items are on another map.
    const auto& objects = _state->RewardObjects;
    _gift->CacheRewardObject(!objects.empty() && !objects.back()->View ? objects.back() : nullptr);
}

void BootcampRewardsViewModel::Close() {
    if (IsOpened) return AnimatedWindowBase::Close();
    IsOpened = true;
    PlayUiSound("QuestFinished");
    _giftGraphic->SetAnimation(0, openAnimationName, false);
    // The wait follows the recorded duration and not the end of the clip, so the two have to
    // agree.
    _opening = After(openAnimationDuration, [this] {
                   _rewardsAnimator->SetTrigger("Reward");
                   _giftGraphic->SetAnimation(0, shineAnimationName, true);
               }).BoundTo(*this);
}

void BootcampRewardsViewModel::OnBeforeClose() {
    // The second tap may come before the opening has ended; its delayed step mustn't start the
    // reward animation in a closing window.
    _opening.Kill();
    auto gift = _gift->CachedRewardObject;
    // Without a cached object the tiles go through TilesWithoutItems first. The flight isn't
    // awaited, so closing goes on meanwhile.
    _flights->PlayRewardsFlight(gift ? _rewards->Tiles() : TilesWithoutItems(*_rewards, *_configs), gift).Forget();
}

void BootcampRewardsViewModel::OnWindowClose() { _gift->SpawnWorldRewardsAndDestroy(); }

}  // namespace game
