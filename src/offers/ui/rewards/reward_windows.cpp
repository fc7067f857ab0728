#include "offers/ui/rewards/reward_windows.h"

#include <algorithm>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "offers/ui/rewards/gift_reward_animation.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"

DEFINE_COMPONENT(game::DefaultOfferRewardPopUpViewModel)
DEFINE_RECORD(game::MainOfferRewardPopUpViewModel::AnimationData)
DEFINE_COMPONENT(game::MainOfferRewardPopUpViewModel)
DEFINE_COMPONENT(game::BoosterOfferRewardPopUpViewModel)

namespace game {

using namespace engine;

void MainOfferRewardPopUpViewModel::OnInitialized() {
    IsRewardShown = false;
    Gift().ResetAnimation();
}

void MainOfferRewardPopUpViewModel::ClaimReward() {
    if (IsRewardShown) return OfferRewardPopUpViewModel::ClaimReward();
    Gift().Play();
    IsRewardShown = true;
}

GiftRewardAnimation& MainOfferRewardPopUpViewModel::Gift() const {
    auto found = std::ranges::find(animationsData, *VisualType, &AnimationData::VisualType);
    if (found == animationsData.end())
        throw std::out_of_range(Format("{0} has no animationsData for {1}", Owner().Name, *VisualType));
    return *found->RewardAnimation;
}

void BoosterOfferRewardPopUpViewModel::FillReward(const std::string& boosterId, int) {
    RewardClaimed = false;
    const auto* booster = _configs->Get<BoosterConfig>(boosterId);
    if (!booster) return LogError(boosterId + " is no booster");
    Icon = booster->IconPath;
    Description = booster->Description;
    HasTimer = booster->Duration > 0;
    Timer = TimeSpan::FromSeconds(booster->Duration);
    SendOff(*iconTransform, boosterId, 1);
}

}  // namespace game
