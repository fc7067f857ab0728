/*
 * Holds what a reward shows, and keeps the shown Status apart from the VisualStatus it is heading
 * for, so that an animator can play the change.
 */
#include "features/progression/battle_pass/ui/cards/battle_pass_reward_view_model.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::BattlePassRewardViewModel)

namespace game {

using namespace engine;

void BattlePassRewardViewModel::Init(const BattlePassRewardViewInitData& data) {
    Icon = data.Icon;
    Amount = data.Amount;
    UpdateStatus(data.State, false);
}

void BattlePassRewardViewModel::UpdateStatus(BattlePassRewardStatus status, bool visualUpdate) {
    VisualStatus = status;
    // With visualUpdate Status stays behind until the animator copies VisualStatus into it.
    if (!visualUpdate) Status = status;
}

}  // namespace game
