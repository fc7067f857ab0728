#include "features/progression/quests/ui/lists/daily_quest_view_model.h"

#include "economy/reward_objects/gifts.h"
#include "engine/scene/define_component.h"
#include "features/progression/quests/kinds/final_quests.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/ui/lists/quests_tab.h"
#include "features/progression/quests/ui/lists/quests_view_model.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/world/quest_configs.h"
#include "ui/hud/i_hud_counters.h"
#include "ui/rewards/reward_list.h"
#include "ui/sounds/play_ui_sound.h"

DEFINE_COMPONENT(game::DailyQuestViewModel)

namespace game {

using namespace engine;

void DailyQuestViewModel::Construct(QuestService& quests, GameState& state, IHudCounters& counters) {
    _quests = &quests;
    _state = &state;
    _counters = &counters;
}

void DailyQuestViewModel::Init(QuestsTab& tab) { _tab = tab; }

void DailyQuestViewModel::SetData(QuestPtr quest) {
    Quest = std::move(quest);
    const QuestConfig& config = *Quest->Config;
    Owner().Name = config.Id;  // for tutorials to point at
    Icon = config.IconPath;
    Description = config.Description;
    IsCustomReward = IsFinalDaily(*Quest);
    if (IsCustomReward) {
        CustomRewardValue = std::to_string(_quests->CurrentDailyDay() + 1);
    } else {
        _rewards->Show(CombineResources(config.ResourceIDs, config.ResourceValues));
    }
}

void DailyQuestViewModel::UpdateData() {
    IsRewardReceived = Quest->Data->RewardReceived;
    IsFinished = Quest->HasRewardWaiting();
    IsInProgress = !Quest->IsFinished();
    Name = Quest->Config->Name;
    Progress = Quest->Progress();
    Target = Quest->Target;
    Ratio = ProgressRatio(Progress, Target);
}

void DailyQuestViewModel::Find() {
    if (_tab->Window().IsClosing) return;
    // The final quest needs the quests above it. If the list is at its top already, the player is led to the first open
    // one.
    if (dynamic_cast<const FinalQuest*>(Quest.get()) && _tab->ScrollToTop()) return;
    Quest->FindTarget();
    _tab->Window().Close();
}

void DailyQuestViewModel::TakeReward() {
    QuestsViewModel& window = _tab->Window();
    if (window.IsClosing || !Quest->HasRewardWaiting()) return;
    const bool isFinal = IsFinalDaily(*Quest);
    const QuestConfig& config = *Quest->Config;
    // Only the first reward flies, so only its counter has to wait.
    if (!isFinal && !config.ResourceIDs.empty()) _counters->HoldCurrency(config.ResourceIDs.front());

    auto gift = _quests->ReceiveReward(Quest);
    PlayUiSound("QuestClaim");
    UpdateData();
    _tab->UpdateQuestProgress();
    _tab->UpdateQuestViews();
    window.UpdateMarkers();
    // without a gift the items wait on another map
    if (isFinal) return gift ? window.CloseForReward() : window.Close();
    ShowGift(*_state, std::move(gift));
    _tab->ReceiveReward(config);
}

}  // namespace game
