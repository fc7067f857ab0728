/*
 * Holds what the tabs of the quests window share: creating, ordering and refreshing the quest
 * rows, scrolling, pointing and reward flights. A derived tab supplies Quests and OnSelection;
 * SetState calls the latter, which builds rows through SpawnQuests or AddRow and then sorts them.
 * Rows keep a link to their tab and call back into it when a reward is taken.
 */
#include "features/progression/quests/ui/lists/quests_tab.h"

#include <algorithm>
#include <utility>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/progression/quests/ui/lists/daily_quest_view_model.h"
#include "features/progression/quests/ui/lists/quests_view_model.h"
#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/quest_configs.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"
#include "tutorial/i_tutorial_helper.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/scrolling/scroll_view_focus_extension.h"

DEFINE_COMPONENT(game::QuestsTab)

namespace game {

using namespace engine;

void QuestsTab::Construct(Container& container, QuestService& quests, QuestsDataProvider& section,
                          IConfigManager& configs, ITimeService& time, IUiManager& windows,
                          UIAnimationsManager& flights, GameState& state, ITutorialHelper& hands) {
    Services = &container;
    Service = &quests;
    Section = &section;
    Configs = &configs;
    Windows = &windows;
    _time = &time;
    _flights = &flights;
    _state = &state;
    _hands = &hands;
}

QuestsViewModel& QuestsTab::Window() const { return *_window; }

void QuestsTab::SetState(bool isActive) {
    _isSelected = isActive;
    // Switched on before OnSelection, so the tab is active while its rows are built and scrolled.
    Owner().SetActive(isActive);
    if (!isActive) return;
    OnSelection();
    _window->UpdateMarkers();
}

bool QuestsTab::HasRewards() const { return std::ranges::any_of(Quests(), &Quest::HasRewardWaiting); }

// Tells whether the list really moved, by more than one unit; a row's Find uses this to choose
// between scrolling and leading the player to the target.
bool QuestsTab::ScrollToTop() const {
    const float before = _scrollView->Content->AnchoredPosition().Y;
    _scrollView->SetNormalizedPosition({0, 1});
    return std::abs(_scrollView->Content->AnchoredPosition().Y - before) > 1;
}

void QuestsTab::PointAt(const std::string& name) {
    Object* place = Owner().FindBelow(name);
    const Button* button = place ? place->GetBelow<Button>() : nullptr;
    if (!button) return;
    // Rows may have just been added or moved, so their positions are settled before scrolling to
    // one.
    LayOutNow(Owner());
    if (place->IsBelow(_scrollView->Content->Owner())) ScrollViewFocusExtension::InstantScroll(*_scrollView, *place);
    _hands->ShowTempUIMarker(button->Owner(), {}, 0);
}

void QuestsTab::ShowFinishedQuests() {
    UpdateRows();
    UpdateQuestViews();
}

void QuestsTab::ReceiveReward(const QuestConfig& quest) const {
    // Only the first reward flies, and only if its config is a ResourceConfig. ResourceValues then
    // has to hold a value for it, or at throws.
    if (quest.ResourceIDs.empty() || !dynamic_cast<const ResourceConfig*>(Configs->Get(quest.ResourceIDs[0]))) return;
    _flights->SendCurrencyFromUI(Owner(), quest.ResourceIDs[0], quest.ResourceValues.at(0)).Forget();
}

void QuestsTab::CheckTimers() {
    auto isCurrent = [this](const auto& row) { return std::ranges::count(Quests(), row->Quest) > 0; };
    // One outdated row is enough to drop them all. The next SpawnQuests builds them anew, as it
    // does so only while there are none.
    if (std::ranges::all_of(QuestViews, isCurrent)) return;
    for (const auto& row : std::exchange(QuestViews, {})) row->Owner().Destroy();
}

DailyQuestViewModel& QuestsTab::AddRow() {
    auto& row =
        _rowTemplate->CopyAs<DailyQuestViewModel>({.Parent = &_scrollView->Content->Owner(), .Injector = Services});
    // Links the row to its tab before it can be tapped, since Find and TakeReward go through that
    // link.
    row.Init(*this);
    QuestViews.emplace_back(row);
    return row;
}

// True only if rows were created by this call, which tells the caller to build whatever belongs to
// them.
bool QuestsTab::SpawnQuests() {
    if (!QuestViews.empty() || Quests().empty()) return false;
    for (const QuestPtr& quest : Quests()) AddRow().SetData(quest);
    return true;
}

// Puts waiting rewards first, then unpaid quests, then paid ones in reversed order. From A paid, B
// open, C waiting, D paid, the first partition gives C A B D, the second C B A D, and the reversal
// C B D A. Rows that are off stay out of the paid group, and MoveToLast on each row in turn gives
// the scene the same order.
void QuestsTab::SortQuests() {
    auto isWaiting = [](const auto& row) { return row->Owner().IsSwitchedOn() && row->Quest->HasRewardWaiting(); };
    auto isUnpaid = [](const auto& row) { return !row->Owner().IsSwitchedOn() || !row->Quest->Data->RewardReceived; };
    std::ranges::stable_partition(QuestViews, isWaiting);
    std::ranges::reverse(std::ranges::stable_partition(QuestViews, isUnpaid));
    for (const auto& row : QuestViews) row->Owner().MoveToLast();
    UpdateRows();
}

void QuestsTab::UpdateRows() const {
    for (const auto& row : QuestViews) {
        // A row that is off may still hold a quest of another level.
        if (row->Owner().IsSwitchedOn()) row->UpdateData();
    }
}

void QuestsTab::MarkViewed(bool& isViewed) {
    // Marks the state dirty only on the first viewing, so later visits don't cause a needless
    // save.
    if (!std::exchange(isViewed, true)) _state->IsDirty = true;
}

TimeSpan QuestsTab::TimeUntil(DateTime localTime) const {
    // A moment that has already passed gives zero, not a negative time.
    return std::max(localTime - _time->CurrentLocal(), TimeSpan());
}

}  // namespace game
