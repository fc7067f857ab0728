/*
 * Runs a house's reward bar from the progress last shown to the progress earned, and pays a reward
 * when the bar is full. Init loads the house's state and calls UpdateProgress, which moves the
 * bar. Each move ends in TryPlayReward, which either stores the value shown or goes on to
 * PlayReward. That raises the level, carries over the excess and opens a reward window, whose
 * closing calls UpdateProgress again, so several due rewards are paid one by one. The house may be
 * let go during any wait, so the code after a wait checks it again.
 */
#include "features/manufacturing/ui/top/manufacturing_additional_reward_view_model.h"

#include <algorithm>
#include <ranges>
#include <utility>

#include "engine/log/log.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "features/manufacturing/commands/progress_commands.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/goods/available_item_view_model.h"
#include "features/manufacturing/ui/new_goods_unlocked_reward_popup_view_model.h"
#include "features/manufacturing/ui/window/manufacturing_popup_animations_controller.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "framework/commands/i_commands_processor.h"
#include "offers/ui/rewards/rewards_popup_helper.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "services/audio/audio_service.h"
#include "simulation/entities/game_entity.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/rewards/reward_preview_view_model.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::ManufacturingAdditionalRewardViewModel)

namespace game {

using namespace engine;

void ManufacturingAdditionalRewardViewModel::SetTargetProgress(int value) {
    // Listeners are told only of a real change. The fill amount is derived from both numbers, so
    // it is announced with either.
    if (std::exchange(_targetProgress, value) != value) OnPropertyChanged("TargetProgress", "ProgressFillAmount");
}

void ManufacturingAdditionalRewardViewModel::SetCurrentProgress(int value) {
    if (std::exchange(_currentProgress, value) != value) OnPropertyChanged("CurrentProgress", "ProgressFillAmount");
}

float ManufacturingAdditionalRewardViewModel::ProgressFillAmount() const {
    return _targetProgress == 0 ? 0 : static_cast<float>(_currentProgress) / static_cast<float>(_targetProgress);
}

void ManufacturingAdditionalRewardViewModel::Init(const EntityPtr& house) {
    // Returns before Clear, so a wrong entity leaves the former house in place.
    if (!dynamic_cast<const HouseConfig*>(house->Config)) return LogError("Incorrect entity.");
    Clear();
    _house = house;
    SetCurrentProgress(Line().VisualProgress);
    // Must come before UpdateProgress, which compares the earned points with this target.
    SetTargetProgress(GetTargetPointsForLevel(Line().CurrentLevel));
    UpdateReward(false);
    UpdateProgress();
}

void ManufacturingAdditionalRewardViewModel::Clear() {
    if (_progressBarAnimator) KillTweensOf(*_progressBarAnimator);
    _mainWindow->AnimationInProgress = false;
    // Callbacks that arrive late test _house and stop when it is null.
    _house = nullptr;
}

ManufacturingComponent& ManufacturingAdditionalRewardViewModel::Line() const {
    return _house->Get<ManufacturingComponent>();
}

// ---- the levels

const ManufacturingRewardConfig* ManufacturingAdditionalRewardViewModel::RewardOf(int level) const {
    const auto& house = _house->ConfigAs<HouseConfig>();
    const std::vector<std::string>&first = house.ProgressRewards, &cycle = house.CycleProgressRewards;
    // Levels count from 0. With 3 first rewards and a cycle of 2, levels 0 to 2 use the first
    // list, level 3 takes cycle[0], level 4 cycle[1] and level 5 cycle[0] again.
    if (level < std::ssize(first)) return _configs->Get<ManufacturingRewardConfig>(first.at(level));
    if (cycle.empty()) return nullptr;
    return _configs->Get<ManufacturingRewardConfig>(cycle[(level - first.size()) % cycle.size()]);
}

int ManufacturingAdditionalRewardViewModel::GetTargetPointsForLevel(int level) const {
    const ManufacturingRewardConfig* reward = RewardOf(level);
    // At least 1, also for a level without a reward, so the target set from it is not a zero
    // divisor.
    return reward ? std::max(reward->RequiredCurrency, 1) : 1;
}

bool ManufacturingAdditionalRewardViewModel::IsRewardDue() const {
    // Past the last reward the target is 1, which a single point would reach. The check for a
    // reward keeps such a level from being due.
    return Line().CurrentProgress >= _targetProgress && RewardOf(Line().CurrentLevel);
}

// ---- the preview

void ManufacturingAdditionalRewardViewModel::UpdateReward(bool withAnim) {
    _previewTween.Kill();
    Sequence steps;
    // All cards hide together from time 0. The content changes once they are hidden, and then they
    // show together.
    for (const auto& card : _rewards) steps.Insert(0, card->Hide(withAnim));
    // The reward is looked up now and not when the call runs, so the call needs no house.
    steps.Call([this, reward = RewardOf(Line().CurrentLevel)] { FillPreview(reward); });
    const float hidden = steps.Length();
    for (const auto& card : _rewards) steps.Insert(hidden, card->Show(withAnim));
    _previewTween = steps.BoundTo(*this);
}

void ManufacturingAdditionalRewardViewModel::FillPreview(const ManufacturingRewardConfig* reward) {
    HasReward = reward != nullptr;
    if (!reward) return;
    IsGoodsReward = !reward->GoodsReward.empty();
    // Goods take precedence over the reward ids. Of three or more ids only the first two are
    // previewed.
    IsMultipleReward = !IsGoodsReward && reward->RewardIDs.size() > 1;
    MainRewardIcon = IconPathOf(*_configs, IsGoodsReward ? reward->GoodsReward : reward->RewardIDs.at(0));
    if (!IsGoodsReward) MainRewardCount = reward->RewardCounts.at(0);
    if (!IsMultipleReward) return;
    SecondaryRewardIcon = IconPathOf(*_configs, reward->RewardIDs[1]);
    SecondaryRewardCount = reward->RewardCounts.at(1);
}

// ---- the bar

void ManufacturingAdditionalRewardViewModel::UpdateProgress() {
    const int earned = Line().CurrentProgress;
    // Set only if the bar is about to move. TryPlayReward or Clear resets it.
    _mainWindow->AnimationInProgress = IsRewardDue() || _currentProgress != earned;
    if (IsRewardDue()) return AnimateProgress(0, true);
    // Stores where the bar stands before it moves. With 40 shown and 70 earned, 40 is stored now
    // and 70 when the move ends, so closing the window midway makes the next opening start from
    // 40.
    RememberShown(_currentProgress);
    if (_currentProgress != earned) AnimateProgress(earned, false);
}

void ManufacturingAdditionalRewardViewModel::AnimateProgress(int current, bool withReward) {
    if (_progressBarAnimator) {
        _progressBarAnimator->AnimateProgress(*this, current, _targetProgress, withReward, true,
                                              [this] { TryPlayReward(); });
    } else {
        // Without an animator the same two steps follow at once: the new value, then the check for
        // a reward.
        SetCurrentProgress(current);
        TryPlayReward();
    }
}

void ManufacturingAdditionalRewardViewModel::RememberShown(int progress) {
    _commands->Execute(ManufacturingSetVisualProgressCommand{.House = _house, .VisualProgress = progress}).Forget();
}

void ManufacturingAdditionalRewardViewModel::TryPlayReward() {
    _mainWindow->AnimationInProgress = false;
    // If the player has begun to travel, the reward is paid the next time that the window opens.
    if (!_manufacturing->IsOnLoadedLevel(*_house)) return;
    if (!IsRewardDue()) return RememberShown(_currentProgress);
    _audio->PlayDovoredoVaruRewardFilled();
    PlayReward();
}

void ManufacturingAdditionalRewardViewModel::PlayReward() {
    // Both are read before the commands and the new target replace what they are made from. At
    // level 0 with 130 points and a target of 100, the excess is 30 and the house goes on to level
    // 1.
    const int level = Line().CurrentLevel, excess = Line().CurrentProgress - _targetProgress;
    _commands->ExecuteWithoutSave(ManufacturingSetLevelCommand{.House = _house, .Level = level + 1}).Forget();
    _commands->ExecuteWithoutSave(ManufacturingSetProgressCommand{.House = _house, .Progress = excess}).Forget();
    SetTargetProgress(GetTargetPointsForLevel(level + 1));
    // Takes the old level, whose reward was earned, while the target above belongs to the next
    // one.
    GiveReward(RewardOf(level)).Forget();
    UpdateReward(true);
    // The bar for the new level starts from 0, and the excess is shown once the reward window
    // closes.
    RememberShown(0);
}

Task<> ManufacturingAdditionalRewardViewModel::GiveReward(const ManufacturingRewardConfig* reward) {
    Ref<ManufacturingAdditionalRewardViewModel> self = this;
    const ManufacturingRewardResult result = co_await _manufacturing->GiveProgressReward(_house, reward);
    // The reward has been given by now. If the view or its house is gone, only the windows are
    // skipped.
    if (!self || !_house) co_return;

    // Registered before either window is shown, so that its closing isn't missed.
    _rewardWindows->AddCloseCallback([self](UiWindowBase&) {
        if (self && self->_house) self->OnRewardWindowClosed().Forget();
    });
    if (result.RewardType == ManufacturingRewardType::Goods) {
        const auto* goods = _configs->Get<GoodsConfig>(reward->GoodsReward);
        _rewardWindows->ShowInTurn<NewGoodsUnlockedRewardPopupViewModel>(
            [character = _mainWindow->CharacterKey(), goods](auto& window) { window.Init(character, *goods); });
    } else {
        _mainWindow->HoldGift();
        _rewardWindows->ShowRegularReward(result.RewardsEntries,
                                          Ref<RewardObjectUIController>(_mainWindow->RewardObjectUIController()));
    }
}

Task<> ManufacturingAdditionalRewardViewModel::OnRewardWindowClosed() {
    // The first house explains what its points are for. The others work alike.
    if (Line().CurrentLevel == 1 && _configs->Get<HouseConfig>().front() == _house->Config) {
        Ref<ManufacturingAdditionalRewardViewModel> self = this;
        const EntityPtr house = _house;
        co_await _mainWindow->ShowProgressBarTutorial();
        // The window may have been given another house during the tutorial, and that house must
        // not be updated from here.
        if (!self || _house != house) co_return;
    }
    // Shows the excess or pays the next reward. With 250 points and two targets of 100, the second
    // reward follows here, and after it the bar moves to 50.
    UpdateProgress();

    if (!_manufacturing->IsOnLoadedLevel(*_house)) co_return;
    // Copied before ClearVisualData, so the loop doesn't depend on what that call does to the
    // component.
    const std::vector<std::string> unlocked = Line().NewGoods;
    _manufacturing->ClearVisualData(_house).Forget();
    for (const std::string& goodsId : unlocked | std::views::reverse) {
        for (const auto& item : _mainWindow->AvailableItems()) {
            // Unlocked goods without an item in the window are passed over.
            if (item->Config->Id == goodsId) _mainWindow->AnimationsController().ShowAvailableItemUnlockAnim(*item);
        }
    }
}

}  // namespace game
