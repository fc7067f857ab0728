/*
 * Turns changes in the quests' status into windows. A batch from the quest system first goes to
 * ShowFinished, which tells the news of finished story quests and resets the priorities that their
 * windows and dialogues count up. The batch then goes to ShowNew, or waits in _comingNext while a
 * finished window is queued, until the setup of the last such window passes it on. Finished daily
 * and weekly quests take a separate path to a popup outside the queue. The remaining methods open
 * windows on request.
 */
#include "features/progression/quests/ui/quest_windows.h"

#include <algorithm>
#include <utility>

#include "controllers/ui/dialogue_windows.h"
#include "engine/scene/object.h"
#include "engine/tasks/wait.h"
#include "engine/ui/widgets/button.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/quest_system.h"
#include "features/progression/quests/ui/bootcamp/bootcamp_rewards_view_model.h"
#include "features/progression/quests/ui/daily_quest_finished_popup_view_model.h"
#include "features/progression/quests/ui/lists/quests_view_model.h"
#include "features/progression/quests/ui/story/finished_quest_view_model.h"
#include "features/progression/quests/ui/story/new_quest_view_model.h"
#include "features/progression/quests/ui/story/quest_view_model.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/quest_configs.h"
#include "save/constants.h"
#include "ui/counters/shown_wallet.h"
#include "ui/hud/panels/whole_screen.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/news.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

namespace {

constexpr int kNewPriority = Constants::UI::kQuest + 50;  // behind the dialogues of finished quests

using DialogueMember = std::string ProgressQuestConfig::*;

std::string DialogueOf(const QuestConfig& quest, DialogueMember dialogue) {
    auto* config = dynamic_cast<const ProgressQuestConfig*>(&quest);
    return config ? config->*dialogue : std::string();
}

bool Requires(const QuestConfig& quest, const std::string& id) {
    auto* config = dynamic_cast<const ProgressQuestConfig*>(&quest);
    return config && std::ranges::count(config->RequiredQuests, id) > 0;
}

// Quests with this dialogue come first, together with the quests that they require.
QuestList StoryQuestsAmong(QuestList quests, QuestStatus status, DialogueMember dialogue) {
    // The list was passed by value, so filtering it here leaves the caller's batch whole for its
    // other uses.
    std::erase_if(quests, [status](const QuestPtr& quest) {
        return quest->Data->Type != QuestType::Progress || quest->Data->Status != status;
    });
    auto hasDialogue = [=](const QuestPtr& quest) { return !DialogueOf(*quest->Config, dialogue).empty(); };
    // The test below searches the whole list while stable_partition is moving its elements, so it
    // needs a copy that stays put.
    const QuestList told = quests;
    // With A, B and C, where only C has a dialogue and requires A, the order becomes A, C, B. Only
    // direct requirements count: a quest that A requires in turn isn't pulled forward.
    std::ranges::stable_partition(quests, [&](const QuestPtr& quest) {
        return hasDialogue(quest) || std::ranges::any_of(told, [&](const QuestPtr& next) {
                   return hasDialogue(next) && Requires(*next->Config, quest->Config->Id);
               });
    });
    return quests;
}

std::vector<const QuestConfig*> FinishedInListsAmong(const QuestList& changed) {
    std::vector<const QuestConfig*> finished;
    for (const QuestPtr& quest : changed) {
        QuestType type = quest->Data->Type;
        if ((type == QuestType::Daily || type == QuestType::Weekly) && quest->HasRewardWaiting())
            finished.push_back(quest->Config);
    }
    return finished;
}

}  // namespace

QuestWindows::QuestWindows(QuestService& quests, QuestSystem& system, UIService& ui, IUiManager& windows,
                           DialogueWindows& dialogues, IGameSequenceService& sequence, ShownWallet& wallet,
                           const WholeScreen& screen, const IConfigManager& configs, News& news)
    : _quests(quests),
      _ui(ui),
      _windows(windows),
      _dialogues(dialogues),
      _sequence(sequence),
      _wallet(wallet),
      _screen(screen),
      _news(news) {
    // Finished quests go first, so that the check sees the windows they have queued. The whole
    // batch is kept, unfiltered, because ShowNew reads each status only when it runs: a quest that
    // is finished by then drops out.
    system.QuestsStatusChanged.Add(*this, [this](const QuestList& changed) {
        ShowFinished(changed);
        if (IsFinishedWindowQueued()) {
            _comingNext.insert(_comingNext.end(), changed.begin(), changed.end());
        } else {
            ShowNew(changed);
        }
        ShowFinishedInLists(FinishedInListsAmong(changed)).Forget();
    });
    // Quests that still wait belong to the released set, so they must not be shown later.
    quests.QuestsReleased.Add(*this, [this] {
        _comingNext.clear();
        _nextPriority = Constants::UI::kQuest;
    });
    // Lets the news rebuild a quest's windows from its id alone. An id without a story quest's
    // config gives null. The configs are captured by reference, so they must outlive this teller.
    news.TellBy(NewsKind::Quest, [this, &configs](const std::string& id) {
        const auto* quest = configs.Get<ProgressQuestConfig>(id);
        return quest ? ShowFinished(*quest) : nullptr;
    });
}

void QuestWindows::ShowFinished(const QuestList& changed) {
    _nextPriority = Constants::UI::kQuest;
    for (const QuestPtr& quest :
         StoryQuestsAmong(changed, QuestStatus::Finished, &ProgressQuestConfig::CompleteDialogueId)) {
        _news.Tell(NewsKind::Quest, quest->Config->Id,
                   [this, quest](const std::string&) { return ShowFinished(*quest->Config); });
    }
}

// Queues the quest's window, and behind it its dialogue.
GameActionPtr QuestWindows::ShowFinished(const QuestConfig& quest) {
    // Each quest takes one priority, and one more for a dialogue. Two quests with dialogues get
    // kQuest and kQuest + 1, then kQuest + 2 and kQuest + 3. New quests start at kQuest + 50, so a
    // batch must use at most 50 priorities to stay ahead of them.
    auto story = _ui.CreateSequence(_nextPriority++);
    // A prize that was seen already skips the window and withholds nothing, but the dialogue below
    // is still queued.
    if (!_news.IsPrizeSeen(NewsKind::Quest, quest.Id)) {
        auto rewards = _wallet.Withhold(CombineResources(quest.ResourceIDs, quest.ResourceValues));
        // The action owns the withheld rewards until the window opens, and the exchange hands them
        // over just once. The quest is captured by reference, so its config must outlive the
        // queued action.
        story.ShowWindow<FinishedQuestViewModel>([this, &quest, rewards](auto& window) mutable {
            window.Init(quest, std::exchange(rewards, {}));
            // Only when no other finished window is queued do the new quests get their turn. The
            // exchange empties the list, so that none of them is shown twice.
            if (!IsFinishedWindowQueued()) ShowNew(std::exchange(_comingNext, {}));
        });
        _news.ShowsPrize(*story.Build(), NewsKind::Quest, quest.Id);
        story.BuildAndSchedule();
    }
    if (const std::string dialogue = DialogueOf(quest, &ProgressQuestConfig::CompleteDialogueId); !dialogue.empty()) {
        story.Create(_nextPriority).ShowDialogue(dialogue, _nextPriority).BuildAndSchedule();
        ++_nextPriority;
    }
    return story.Build();
}

bool QuestWindows::IsFinishedWindowQueued() const {
    return _sequence.ContainsWindow(WindowType::Of<FinishedQuestViewModel>());
}

// Announces quests in groups, each ending before the next dialogue. If A and C have dialogues and
// B has none, the order is A, C, B: A's dialogue at kNewPriority, A's window at + 1, C's dialogue
// at + 2, and one window for C and B at + 3.
void QuestWindows::ShowNew(const QuestList& changed) {
    constexpr DialogueMember kDialogue = &ProgressQuestConfig::StartDialogueId;
    int priority = kNewPriority;
    QuestList pending;
    // Does nothing for an empty group, so no priority is used up. The exchange clears the group
    // for the next quests.
    auto showPending = [&] {
        if (pending.empty()) return;
        const GameActionPtr ribbons = _ui.ShowWindow<NewQuestViewModel>(
            [quests = std::exchange(pending, {})](auto& window) { window.Init(quests); }, priority++);
        ribbons->Subject = _ui.ThisMap();
    };
    for (const QuestPtr& quest : StoryQuestsAmong(changed, QuestStatus::InProgress, kDialogue)) {
        if (std::string id = DialogueOf(*quest->Config, kDialogue); !id.empty()) {
            // The quests gathered so far must be shown before this dialogue, since it belongs to
            // the next group.
            showPending();
            _dialogues.ShowDialogue(id, priority++)->Subject = _ui.ThisMap();
        }
        pending.push_back(quest);
    }
    showPending();
}

// This window doesn't wait in the queue, because play goes on below it.
Task<> QuestWindows::ShowFinishedInLists(std::vector<const QuestConfig*> finished) {
    // This object may be destroyed during the wait, so self is tested before each use of a member.
    // The list is a parameter by value, because the caller's temporary is gone by then.
    const Ref<QuestWindows> self(this);
    while (self && _screen.IsTaken()) co_await NextFrame();
    if (!self || finished.empty()) co_return;
    auto& window = _windows.InstanceOf<DailyQuestFinishedPopupViewModel>();
    // A popup that is already open gets the quests added, since Init would start it afresh.
    if (window.Owner().IsActive()) co_return window.AddQuests(finished);
    _windows.ShowInstanceAsync<DailyQuestFinishedPopupViewModel>().Forget();
    window.Init(finished);
}

Task<> QuestWindows::OpenQuestWindow(int index) {
    // The quest is picked now, not when the window opens, so later changes to the list can't shift
    // the index. An index outside the list is rejected by at().
    _ui.ShowWindow<QuestViewModel>(
        [quest = _quests.ProgressQuests().at(index)](auto& window) { window.SetQuest(quest); });
    return DoneTask();
}

Task<> QuestWindows::OpenDailyQuestWindow() {
    _ui.ShowWindow<QuestsViewModel>([](auto& window) { window.UpdateData(); });
    return DoneTask();
}

void QuestWindows::ShowPrize(const QuestPrize& prize) {
    _ui.ShowWindow<QuestsViewModel>([prize](auto& window) {
        window.UpdateData();
        window.PointAt(prize);
    });
}

Task<> QuestWindows::OpenBootcampRewardWindow() {
    _ui.ShowWindow<BootcampRewardsViewModel>([](auto& window) { window.SetData(); });
    return DoneTask();
}

void QuestWindows::CompleteProgressQuest(const std::string& questId) {
    // Uses the running quest if there is one and creates it otherwise. It is started before it is
    // completed, so a new quest passes through both steps. If it can't be created, nothing
    // happens.
    QuestPtr quest = _quests.GetProgressiveQuest(questId);
    if (!quest) quest = _quests.CreateQuest(questId, QuestType::Progress);
    if (!quest) return;
    _quests.StartQuest(quest);
    _quests.CompleteQuest(quest);
}

Task<> QuestWindows::ShowBootcampRewards() {
    // Goes straight to the window manager, not through the queue, and the task ends only once the
    // window has its data.
    auto window = co_await _windows.ShowInstanceAsync<BootcampRewardsViewModel>();
    window->SetData();
}

void QuestWindows::SetNewQuestWindowClosable(bool isClosable) {
    if (auto* button = _windows.InstanceOf<NewQuestViewModel>().Owner().GetBelow<Button>(true))
        button->SetEnabled(isClosable);
}

}  // namespace game
