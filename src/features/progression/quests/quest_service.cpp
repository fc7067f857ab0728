#include "features/progression/quests/quest_service.h"

#include <algorithm>

#include "economy/reward_objects/gifts.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/progression/quests/kinds/final_quests.h"
#include "features/progression/quests/processors/bootcamp_quest_processor.h"
#include "features/progression/quests/processors/periodic_quest_processors.h"
#include "features/progression/quests/processors/progress_quest_processor.h"
#include "features/progression/quests/quest_schedule.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/player_events.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/config/world/quest_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

namespace {

CurrencyEventData PaidInQuestsWindow(const char* action) {
    return {.IsAdded = true, .ItemId = {}, .Action = action, .Source = "quests_popup"};
}

}  // namespace

QuestService::QuestService(QuestLedger& ledger, ProgressQuestProcessor& progress, DailyQuestProcessor& daily,
                           WeeklyQuestProcessor& weekly, BootcampQuestProcessor& bootcamp, QuestSchedule& schedule)
    : _ledger(ledger),
      _progress(progress),
      _daily(daily),
      _weekly(weekly),
      _bootcamp(bootcamp),
      _schedule(schedule),
      _processors{&progress, &daily, &weekly, &bootcamp} {}

const QuestList& QuestService::ProgressQuests() const { return _progress.ActiveQuests; }
const QuestList& QuestService::DailyQuests() const { return _daily.ActiveQuests; }
const QuestList& QuestService::WeeklyQuests() const { return _weekly.ActiveQuests; }
const QuestList& QuestService::BootcampQuests() const { return _bootcamp.ActiveQuests; }

QuestPtr QuestService::GetProgressiveQuest(std::string_view id) const { return _progress.GetQuest(id); }

int QuestService::UnfinishedProgressQuestCount() const {
    return static_cast<int>(std::ranges::count(ProgressQuests(), false, &Quest::IsFinished));
}

// ---- one quest

QuestProcessor& QuestService::ProcessorOf(QuestType type) const {
    switch (type) {
        case QuestType::Progress: return _progress;
        case QuestType::Daily: return _daily;
        case QuestType::Weekly: return _weekly;
        case QuestType::Bootcamp: return _bootcamp;
    }
    throw std::out_of_range(Format("There are no quests of type {0}.", static_cast<int>(type)));
}

QuestProcessor& QuestService::ProcessorOf(const QuestPtr& quest) const {
    return ProcessorOf(quest ? quest->Data->Type : QuestType::Progress);
}

QuestPtr QuestService::CreateQuest(const std::string& id, QuestType type) { return ProcessorOf(type).CreateQuest(id); }

QuestPtr QuestService::CreateTemporaryQuest(std::unique_ptr<const QuestConfig> config) {
    return _progress.CreateTemporaryQuest(std::move(config));
}

void QuestService::StartQuest(QuestPtr quest) { ProcessorOf(quest).StartQuest(quest); }

void QuestService::CompleteQuest(QuestPtr quest) { ProcessorOf(quest).CompleteQuest(quest); }

std::shared_ptr<RewardObject> QuestService::ReceiveReward(QuestPtr quest) {
    return ProcessorOf(quest).ReceiveReward(quest);
}

// ---- the day and the week

int QuestService::CurrentDailyDay() const { return _ledger.Saved().DailyData.CurrentDay; }
std::span<const std::string> QuestService::DailyQuestRewardIDs() const { return _daily.DailyQuestRewardIDs; }
DateTime QuestService::DailyUpdateTime() const { return _schedule.DailyUpdateTime; }
DateTime QuestService::WeeklyUpdateTime() const { return _schedule.WeeklyUpdateTime; }
const WeeklyQuestParametersConfig* QuestService::WeeklyParameters() const { return _weekly.WeeklyParameters(); }

std::vector<QuestPrize> QuestService::WaitingPrizes() const {
    std::vector<QuestPrize> prizes;
    for (const QuestList* list : {&DailyQuests(), &WeeklyQuests(), &BootcampQuests()}) {
        for (const QuestPtr& quest : *list) {
            const bool isOnClosedPage = BootcampLevelOf(*quest) > _ledger.PlayerLevel();
            if (!quest->HasRewardWaiting() || isOnClosedPage) continue;
            const auto day = static_cast<size_t>(CurrentDailyDay());
            const bool isDays = IsFinalDaily(*quest) && day < DailyQuestRewardIDs().size();
            for (const std::string& id : isDays ? DailyQuestRewardIDs().subspan(day, 1) : quest->Config->ResourceIDs)
                prizes.push_back({quest->Data->Type, quest->Config->Id, id});
        }
    }
    const WeeklyQuestParametersConfig* week = WeeklyParameters();
    const int points = _ledger.Context.Wallet.GetCurrencyAmount(Constants::kWeeklyCurrencyId);
    const std::vector<int>& received = _ledger.Saved().WeeklyData.ReceivedRewards;
    for (int index = 0; week && index < std::ssize(week->TargetPoints); ++index) {
        if (points >= week->TargetPoints[index] && std::ranges::count(received, index) == 0)
            prizes.push_back({QuestType::Weekly, week->ResourceIDs.at(index), week->ResourceIDs.at(index)});
    }
    return prizes;
}

RewardEntries QuestService::AddWeeklyRewards() {
    const WeeklyQuestParametersConfig* week = WeeklyParameters();
    if (!week) return {};
    int points = _ledger.Context.Wallet.GetCurrencyAmount(Constants::kWeeklyCurrencyId);
    int last = static_cast<int>(week->TargetPoints.size()) - 1;
    while (last >= 0 && points < week->TargetPoints[last]) --last;

    std::vector<int>& received = _ledger.Saved().WeeklyData.ReceivedRewards;
    RewardEntries rewards;
    for (int index = received.empty() ? 0 : std::ranges::max(received) + 1; index <= last; ++index) {
        received.push_back(index);
        rewards.emplace_back(week->ResourceIDs.at(index), week->ResourceCounts.at(index));
    }
    AddRewardsCommand grant(rewards, PaidInQuestsWindow("quests_weekly_progress_reward"));
    GrantInto(RewardObject, *_ledger.Commands, std::move(grant)).Forget();
    return rewards;
}

// ---- the bootcamp

int QuestService::BootcampProgress() const {
    auto isPaid = [](const QuestPtr& quest) { return quest->Data->RewardReceived; };
    return static_cast<int>(std::ranges::count_if(BootcampQuests(), isPaid));
}

std::shared_ptr<RewardObject> QuestService::GetBootcampReward() {
    BootcampQuestData& saved = _ledger.Saved().BootcampData;
    if (saved.FinalRewardReceived || BootcampProgress() < std::ssize(BootcampQuests())) return nullptr;
    _bootcamp.ReleaseQuests();
    saved.FinalRewardReceived = true;
    saved.ActiveQuests.clear();
    return _ledger.Grant({_bootcampRewards, PaidInQuestsWindow("quests_bootcamp_rewards")});
}

void QuestService::TryAddBootcampQuests() {
    if (!_ledger.Saved().BootcampData.FinalRewardReceived) _bootcamp.AddQuests();
}

void QuestService::ReadBootcampRewards() {
    std::vector<std::string> ids = _ledger.MetaList(Constants::kQuestBootcampRewardIDsKey);
    const auto* setting = _ledger.Context.Configs.Get<MetaConfig>(Constants::kQuestBootcampRewardCountsKey);
    std::vector<int> counts = setting ? setting->GetIntArray({0}) : std::vector{0};
    if (ids.size() != counts.size())
        LogAssert(Format("Bootcamp rewards wrong counts: ID/Count = {0}/{1}", ids.size(), counts.size()));
    _bootcampRewards.clear();
    for (size_t i = 0; i < std::min(ids.size(), counts.size()); ++i) _bootcampRewards.emplace_back(ids[i], counts[i]);
}

// ---- each frame

void QuestService::LookForErrand() { _progress.LookForErrand(); }

void QuestService::AutoCompleteQuests() {
    // While a travel unloads the quests, a renewal would take the missing ones for done.
    if (!_areQuestsLoaded) return;
    for (QuestProcessor* processor : _processors) processor->AutoCompleteQuests();
    _schedule.Tick();
}

void QuestService::UpdateManualQuests() {
    for (QuestProcessor* processor : _processors) {
        for (const QuestPtr& quest : QuestList(processor->ActiveQuests)) {
            if (auto* manual = dynamic_cast<IManualUpdatableQuest*>(quest.get())) manual->UpdateProgress();
        }
    }
}

// ---- loading

void QuestService::Initialize() {
    IEventRouter& events = _ledger.Context.Events;
    events.Get<PlayerLevelChangedEvent>().Subscribe([this](int level) { OnLevelChanged(level); }).AddTo(_subscriptions);
    events.Get<NewExploredEntityEvent>().Subscribe([this] { _progress.AddQuests(); }).AddTo(_subscriptions);
}

void QuestService::OnLevelChanged(int level) {
    _schedule.OnLevelChanged(level);
    _progress.AddQuests();
    TryAddBootcampQuests();
}

void QuestService::InitializeConfigs() {
    _schedule.SetConfigs();
    ReadBootcampRewards();
    _bootcampQuestCount = static_cast<int>(_ledger.Context.Configs.Get<BootcampQuestConfig>().size());
    for (QuestProcessor* processor : _processors) {
        processor->SetConfigs();
        processor->ReleaseQuests();
    }
}

void QuestService::RestoreQuests(std::vector<std::shared_ptr<QuestData>> saved) {
    for (const auto& data : saved) ProcessorOf(data->Type).RestoreQuest(data);
}

void QuestService::InitializeProgressQuests() {
    BeforeInitialize();
    _progress.AddQuests();
    _progress.BacktrackProgress();
}

void QuestService::RestoreBacktraceData() {
    if (std::exchange(_backtraceInitialized, true)) return;
    _progress.RestoreBacktraceData();
    _progress.BacktrackProgress();  // a quest may ask for what the player did weeks ago
    _progress.SetBacktraceState(true);
}

void QuestService::UpdateTimers() {
    _areQuestsLoaded = true;
    _schedule.UpdateTimers();
}

void QuestService::ClearQuests() {
    _areQuestsLoaded = false;
    for (QuestProcessor* processor : _processors) processor->ReleaseQuests();
    QuestsReleased();
}

}  // namespace game
