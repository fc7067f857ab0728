#include "liveops/events/mini/ui/levels/mini_live_ops_level_view_model.h"

#include "engine/scene/define_component.h"
#include "liveops/events/mini/ui/levels/mini_live_ops_info_bubbles_view_model.h"
#include "liveops/events/mini/ui/levels/mini_live_ops_levels_view_model.h"
#include "liveops/events/mini/ui/mini_live_ops_animators.h"
#include "offers/ui/rewards/offer_reward_icon_helper.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "simulation/boosters/i_booster_service.h"
#include "ui/switchers/state_switchers.h"

namespace game {
using MiniLiveOpsLevelStateSwitcher = BaseStateSwitcher<MiniLiveOpsRewardStatusType>;
}

DEFINE_COMPONENT(game::MiniLiveOpsLevelViewModel)
DEFINE_COMPONENT(game::MiniLiveOpsLevelStateSwitcher)

namespace game {

using namespace engine;

void MiniLiveOpsLevelViewModel::Construct(IConfigManager& configs, IBoosterService& boosters,
                                          OfferRewardIconHelper& icons) {
    _configs = &configs;
    _boosters = &boosters;
    _icons = &icons;
}

void MiniLiveOpsLevelViewModel::Init(std::shared_ptr<MiniLiveOpsRuntimeData> run,
                                     MiniLiveOpsInfoBubblesViewModel& bubbles, MiniLiveOpsLevelsViewModel& levels,
                                     int index) {
    _run = std::move(run);
    _bubbles = &bubbles;
    _levels = &levels;
    bubbles.Register(*this);

    MiniLiveOpsLevel& level = _run->Levels.at(index);
    Level = level.Level;
    Icon = _icons->GetIconPath(level.RewardId());
    RewardCount = level.RewardAmount;
    IsInstantBooster = _boosters->IsInstantBooster(level.RewardId());
    if (const auto* booster = dynamic_cast<const BoosterConfig*>(_configs->Get(level.RewardId()))) {
        Name = booster->Name;
        Description = booster->Description;
        HasTimer = *IsInstantBooster && booster->Duration > 0;
        Timer = TimeSpan::FromSeconds(booster->Duration);
    }
    // A worker may finish his task, and so a level, while the window is open.
    level.OnStatusUpdated.Add(*this, [this](MiniLiveOpsRewardStatusType) { UpdateInfo(); });
    UpdateInfo();
}

void MiniLiveOpsLevelViewModel::UpdateInfo() {
    Status = _run->Levels.at(*Level - 1).RewardStatus();
    IsTarget = *Level == _run->CurrentLevelNumber() + 1;
    TakesTap = *IsInstantBooster || *Status == MiniLiveOpsRewardStatusType::Reached;
}

void MiniLiveOpsLevelViewModel::OnClickedHandler() {
    if (*Status == MiniLiveOpsRewardStatusType::Reached) _levels->TryGetReward(*this);
    if (!*IsInstantBooster) return;
    IsTooltipActive = true;
    _bubbles->IsInfoBubbleActive = true;
}

}  // namespace game
