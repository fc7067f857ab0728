/*
 * Moves the bike over the map. MoveToStep asks the processor for the move and, if it succeeds,
 * plays the jump; OnJumpEnded then shows the reward and either unlocks input or goes on to the
 * next stage, which starts with another free MoveToStep. Rebuild puts the map in the saved
 * position and resumes a change of stage that was cut short. Input and the show stay locked
 * throughout such a chain, and the last jump unlocks them.
 */
#include <algorithm>
#include <stdexcept>
#include <string>
#include <utility>

#include "engine/motion/sequence.h"
#include "engine/strings/text_key.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/events/tour/pelko_show_processor.h"
#include "liveops/events/tour/ui/pelko_show_animators.h"
#include "liveops/events/tour/ui/pelko_show_rewards.h"
#include "liveops/events/tour/ui/pelko_show_road_views.h"
#include "liveops/events/tour/ui/pelko_show_view_model.h"
#include "save/constants.h"
#include "save/sections/live_ops_data.h"
#include "services/audio/audio_service.h"
#include "ui/counters/shown_wallet.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

PelkoShowStepViewModel& PelkoShowViewModel::ViewOf(const std::string& stepId) const {
    auto view = std::ranges::find_if(_steps, [&stepId](const auto& step) { return step->ID == stepId; });
    if (view == _steps.end()) throw std::out_of_range("The tour's window has no step " + stepId);
    return **view;
}

void PelkoShowViewModel::Rebuild() {
    const PelkoShowData& data = _show->Data();
    const int stage = data.CurrentStageIndex;
    _bike->InitBike(ViewOf(data.CurrentStepID).BikePlacement);
    _map->AnimateMapMove(_stageOffsets.at(stage), true);
    auto onTap = [this](const std::string& id) {
        if (!IsClosing && !*BlockInput) MoveToStep(id, false);
    };
    // Two loops, because updating a step also updates its roads, and a road reads the steps at
    // both ends; each must have its graph node by then.
    for (const auto& step : _steps) step->Init(_show->Graph().Get(step->ID), onTap);
    for (const auto& step : _steps) step->UpdateVisuals(false);

    // The game may have been closed between two stages.
    if (IsAtEndOfStage()) return MoveToNextStage();
    // Here the index had moved on but the bike had not: with stage 1 saved and the bike on the
    // last step of stage 0, only the jump to the first step of stage 1 remains.
    if (stage > 0 && data.CurrentStepID == _show->Stage(stage - 1).Steps.back()) {
        // Locks input during the short wait, before MoveToStep does so itself.
        SetRiding(true);
        After(0.5f, [this, stage] { MoveToStep(_show->Stage(stage).Steps.front(), true); }).BoundTo(*this);
    }
}

// False for the last stage.
bool PelkoShowViewModel::IsAtEndOfStage() const {
    const int stage = _show->Data().CurrentStageIndex;
    // With three stages, index 2 gives 3 < 3, so the last stage has no next one to move to.
    return stage + 1 < std::ssize(_show->Config().Stages) &&
           _show->Data().CurrentStepID == _show->Stage(stage).Steps.back();
}

void PelkoShowViewModel::SetRiding(bool isRiding) {
    BlockInput = isRiding;
    _show->SetLockState(isRiding);
}

void PelkoShowViewModel::MoveToStep(const std::string& stepId, bool isFree) {
    PelkoShowStepViewModel& step = ViewOf(stepId);
    // Locked before the processor acts, so a progress update during the move leaves the bike's
    // animation alone.
    SetRiding(true);
    const PelkoShowProcessor::MoveResult move = _show->MoveToStep(stepId, isFree);
    if (move.HasReward) step.AnimateRewardsJump();
    if (move.IsSuccess) {
        // The counters change when the bike has landed.
        auto paid = move.IsLastStep ? nullptr : _wallet->Withhold(step.Rewards());
        return _bike->AnimateBikeJump(step.BikePlacement,
                                      [this, &step, move, paid] { OnJumpEnded(step, move.IsLastStep); });
    }

    // A refused move starts no jump, so nothing else would unlock input.
    SetRiding(false);
    if (move.ShowNoChargesBubble) {
        _toasts->ShowNoChargesBubble();
    } else if (move.ShowMoveToPrevBubble || step.Status() == RoadElementStatus::Unavailable) {
        _toasts->ShowMoveToPreviousStepBubble();
    } else {
        // What remains is a step that was not refused for fuel or order, such as one already
        // visited.
        _toasts->Tell({"tour_was_here"_text});
    }
}

void PelkoShowViewModel::OnJumpEnded(PelkoShowStepViewModel& step, bool isLastStep) {
    _bike->AnimateBikeIdle(CanRide());
    const RewardEntries rewards = step.Rewards();
    PelkoShowRewardPlaceholderViewModel* placeholder = step.Placeholder();
    // The slots are hidden even when the window has closed, so a reward already paid is not left
    // on the map.
    if (placeholder) placeholder->ToggleRewardsActive(false);
    if (isLastStep) {
        _audio->PlayPelkoShowTowerReward();
        if (_isOpen) Close();  // the window with the last prize waits until this one is closed
    } else if (_isOpen && placeholder) {
        _audio->PlayPelkoShowStepReward();
        // The gift gets the object before the claim animation starts flying towards it.
        if (_show->RewardObject) _gift->CacheRewardObject(_show->RewardObject);
        _claims->PlayRewardClaimAnimation(placeholder->Owner(), _gift.Get(), rewards);
    }

    // Returns before the unlock below, so no tap can come between two stages.
    if (IsAtEndOfStage()) return MoveToNextStage();
    if (_isOpen && !CanRide()) _audio->PlayPelkoShowBikeStop();
    SetRiding(false);
}

void PelkoShowViewModel::MoveToNextStage() {
    const int stage = _show->Data().CurrentStageIndex + 1;
    SetRiding(true);
    // The processor changes stage before the map moves. If the animation is cut short, Rebuild
    // finds the new index with the old step and plays the missing jump.
    _show->MoveToStage(stage);
    _map->AnimateMapMove(_stageOffsets.at(stage), false,
                         [this, stage] { MoveToStep(_show->Stage(stage).Steps.front(), true); });
}

}  // namespace game
