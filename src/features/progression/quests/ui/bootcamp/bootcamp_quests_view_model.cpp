/*
 * Shows the bootcamp quests of one chosen level, together with a progress bar and a gift for the
 * whole bootcamp. Choosing a level, by OnSelection, PointAt or a tap on a button, sets _level and
 * then runs UpdateQuests, which refills the rows, the bar and the buttons. The bar's tween ends in
 * CheckRewardStatus, which makes the gift ready, and CloseForReward claims it.
 */
#include "features/progression/quests/ui/bootcamp/bootcamp_quests_view_model.h"

#include <algorithm>

#include "controllers/ui_routes.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/skeleton/skeleton.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/pointers.h"
#include "features/progression/quests/kinds/final_quests.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/ui/bootcamp/bootcamp_level_button.h"
#include "features/progression/quests/ui/lists/daily_quest_view_model.h"
#include "features/progression/quests/ui/lists/quests_view_model.h"
#include "framework/routes/i_app_router.h"
#include "save/config/world/quest_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "ui/rewards/reward_list.h"

DEFINE_COMPONENT(game::BootcampQuestsViewModel)

namespace game {

using namespace engine;

void BootcampQuestsViewModel::Construct(MapLevelDataProvider& mapLevel, IAppRouter& router) {
    _mapLevel = &mapLevel;
    _router = &router;
}

void BootcampQuestsViewModel::OnCreated() {
    for (const auto& button : _levelButtons) button->Chosen.Add(*this, [this, button] { SetLevel(*button); });
    // If the player leaves while the gift is ready, it is claimed for him.
    Window().OnClose.Add(*this, [this](UiWindowBase&) {
        if (RewardReady) CloseForReward();
    });
}

const QuestList& BootcampQuestsViewModel::Quests() const { return Service->BootcampQuests(); }

// A level opens as soon as the player reaches it: at player level 5 the button of level 5 is open
// and that of level 6 is locked.
bool BootcampQuestsViewModel::IsLocked(const BootcampLevelButton& button) const {
    return _mapLevel->Data->Level < button.Level();
}

// A level without quests counts as completed too, since none_of is true for an empty set.
bool BootcampQuestsViewModel::IsLevelCompleted(int level) const {
    return std::ranges::none_of(Quests(), [level](const QuestPtr& quest) {
        return BootcampLevelOf(*quest) == level && !quest->Data->RewardReceived;
    });
}

void BootcampQuestsViewModel::OnSelection() {
    RewardOpened = false;
    if (_rewards->Tiles().empty()) _rewards->Show(Service->BootcampRewards());
    // Once the final gift has been received, the rows, the bar and the buttons are left as they
    // are.
    if (Section->Data->BootcampData.FinalRewardReceived) return;
    auto unpaid = std::ranges::find_if(Quests(), [](const QuestPtr& quest) { return !quest->Data->RewardReceived; });
    // Starts at the level of the first unpaid quest in list order. If all are paid, it falls back
    // to the first button, so at least one button has to be recorded.
    _level = unpaid != Quests().end() ? BootcampLevelOf(**unpaid) : _levelButtons.at(0)->Level();
    UpdateQuests();
}

// The level is switched first, because the base looks for a row named after the quest, and only
// the chosen level has its rows filled. An unknown name leaves the level unchanged.
void BootcampQuestsViewModel::PointAt(const std::string& name) {
    for (const QuestPtr& quest : Quests()) {
        if (quest->Config->Id == name) _level = BootcampLevelOf(*quest);
    }
    UpdateQuests();
    QuestsTab::PointAt(name);
}

void BootcampQuestsViewModel::SetLevel(BootcampLevelButton& button) {
    if (IsLocked(button)) return ShowHelpWindow();
    _level = button.Level();
    UpdateQuests();
}

// Reuses the rows by index and adds new ones only when they run out. After a level with three
// quests, a level with two fills rows 0 and 1 and switches row 2 off, which keeps its old quest.
// Switching has to precede SortQuests, which treats rows that are off differently, and Target has
// to be set before the bar, which is measured against it.
void BootcampQuestsViewModel::UpdateQuests() {
    size_t shown = 0;
    for (const QuestPtr& quest : Quests()) {
        if (BootcampLevelOf(*quest) != _level) continue;
        (shown < QuestViews.size() ? *QuestViews[shown] : AddRow()).SetData(quest);
        ++shown;
    }
    for (size_t i = 0; i < QuestViews.size(); ++i) QuestViews[i]->Owner().SetActive(i < shown);
    Target = Service->BootcampQuestCount();
    SortQuests();
    ScrollToTop();
    UpdateProgressBar(true);
    UpdateQuestViews();
}

void BootcampQuestsViewModel::UpdateQuestViews() {
    using enum BootcampButtonState;
    for (const auto& button : _levelButtons) {
        int level = button->Level();
        bool isCompleted = IsLevelCompleted(level);
        if (IsLocked(*button)) {
            button->SetState(Locked);
        } else if (level == _level) {
            button->SetState(isCompleted ? ActiveCompleted : Active);
        } else {
            button->SetState(isCompleted ? Completed : Available);
        }
        // Reads the IsLocked that SetState has just set, so this has to stay below the state
        // changes.
        button->HasReward = !button->IsLocked && std::ranges::any_of(Quests(), [level](const QuestPtr& quest) {
            return BootcampLevelOf(*quest) == level && quest->HasRewardWaiting();
        });
    }
}

// The number and the fill move side by side, and the gift is checked after both, so it doesn't
// become ready before the bar has arrived. The old tween is killed first, or two would write the
// same properties.
void BootcampQuestsViewModel::UpdateProgressBar(bool isForced) {
    int paid = Service->BootcampProgress();
    _sliderTween.Kill();
    _sliderTween = Sequence()
                       .Append(Animate(*Progress, paid, _sliderDuration, [this](int shown) { Progress = shown; }))
                       .Join(Animate(*RelativeProgress, ProgressRatio(paid, Target), _sliderDuration,
                                     [this](float fill) { RelativeProgress = fill; }))
                       .Call([this] { CheckRewardStatus(); })
                       .BoundTo(*this);
    if (isForced) _sliderTween.Complete();
}

void BootcampQuestsViewModel::CheckRewardStatus() {
    // With a target of 8, nothing happens at 7 and the gift becomes ready at 8. A target of 0
    // never makes it ready, and a gift that is ready already doesn't restart its animation.
    if (RewardReady || Target <= 0 || *Progress != *Target) return;
    RewardReady = true;
    _giftGraphic->SetAnimation(0, "gift_idle", true);
}

void BootcampQuestsViewModel::ShowHelpWindow() {
    auto fade = [this](float alpha) { _helpHint->Alpha = alpha; };
    // A tap while the hint is still shown starts it anew from transparent; otherwise the old
    // sequence could switch it off too early.
    _hintTween.Kill();
    fade(0);
    _helpHint->Owner().SetActive(true);
    _hintTween = Sequence()
                     .Append(Animate(0.0f, 1.0f, 0.3f, fade).Ease(Ease::Linear))
                     .Wait(0.9f)
                     .Append(Animate(1.0f, 0.0f, 0.3f, fade).Ease(Ease::Linear))
                     .Call([this] { _helpHint->Owner().SetActive(false); })
                     .BoundTo(*this);
}

void BootcampQuestsViewModel::OnRewardButtonClick() {
    if (Window().IsClosing) return;
    if (RewardReady) return CloseForReward();
    Pointers::Current().Taps.TurnPage();
    RewardOpened = !RewardOpened;
}

void BootcampQuestsViewModel::CloseForReward() {
    // Cleared before Close, since the OnClose handler would otherwise claim the gift a second
    // time. The gift is granted before the reward window is opened, because that window takes the
    // newest reward object for its own.
    RewardReady = false;
    Service->GetBootcampReward();
    _router->Run(ui_routes::kOpenBootcampRewardWindow()).Forget();
    Window().Close();
}

}  // namespace game
