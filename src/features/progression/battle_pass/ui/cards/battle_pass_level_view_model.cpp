/*
 * Fills a level's card and passes later status changes on to its two rewards and then to its
 * animator.
 */
#include "features/progression/battle_pass/ui/cards/battle_pass_level_view_model.h"

#include "engine/scene/define_component.h"
#include "features/progression/battle_pass/ui/cards/battle_pass_level_animator.h"

DEFINE_COMPONENT(game::BattlePassLevelViewModel)

namespace game {

using namespace engine;

void BattlePassLevelViewModel::Init(int levelIndex, BattlePassLevelStatus levelState,
                                    const BattlePassRewardViewInitData& free, const BattlePassRewardViewInitData& paid,
                                    float relativeLevel) {
    // Both start out equal, so a new card has no change left to animate.
    State = VisualStatus = levelState;
    LevelNumber = levelIndex + 1;
    RelativeLevel = relativeLevel;
    _freeReward->Init(free);
    _paidReward->Init(paid);
    // The index is captured by value and counts from 0, unlike LevelNumber: the card with index 4
    // shows 5 and raises its events with 4.
    _freeReward->Clicked.Set([this, levelIndex] { FreeRewardClicked(levelIndex); });
    _paidReward->Clicked.Set([this, levelIndex] { PaidRewardClicked(levelIndex); });
}

void BattlePassLevelViewModel::UpdateStatus(BattlePassLevelStatus levelStatus, BattlePassRewardStatus freeStatus,
                                            BattlePassRewardStatus paidStatus, bool visualUpdate) {
    VisualStatus = levelStatus;
    // With visualUpdate State keeps the old status, so the animator can still tell what the card
    // is changing from.
    if (!visualUpdate) State = levelStatus;
    _freeReward->UpdateStatus(freeStatus, visualUpdate);
    _paidReward->UpdateStatus(paidStatus, visualUpdate);
    // Comes last, when the statuses of the level and of both rewards already belong to this
    // update.
    _animator->UpdateStatus(visualUpdate);
}

}  // namespace game
