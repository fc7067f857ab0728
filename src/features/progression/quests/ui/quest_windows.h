#pragma once

#include <memory>
#include <string>

#include "features/progression/quests/i_quest_shortcuts.h"
#include "features/progression/quests/quest.h"
#include "save/constants.h"

namespace game {

class DialogueWindows;
class GameAction;
class IConfigManager;
class IGameSequenceService;
class IUiManager;
class News;
class QuestService;
class QuestSystem;
class ShownWallet;
class UIService;
class WholeScreen;

// Opens the windows of the quests: on request, and as quests come and go.
class QuestWindows final : public IQuestShortcuts, public engine::Tracked {
public:
    QuestWindows(QuestService& quests, QuestSystem& system, UIService& ui, IUiManager& windows,
                 DialogueWindows& dialogues, IGameSequenceService& sequence, ShownWallet& wallet,
                 const WholeScreen& screen, const IConfigManager& configs, News& news);

    // The index counts the story's quests.
    engine::Task<> OpenQuestWindow(int index);
    engine::Task<> OpenDailyQuestWindow();
    engine::Task<> OpenBootcampRewardWindow();
    // Opens the page of the prize, with a hand at it.
    void ShowPrize(const QuestPrize& prize);

    void CompleteProgressQuest(const std::string& questId) override;
    engine::Task<> ShowBootcampRewards() override;
    void SetNewQuestWindowClosable(bool isClosable) override;

private:
    void ShowFinished(const QuestList& changed);
    // Returns the last action that it has queued.
    std::shared_ptr<GameAction> ShowFinished(const QuestConfig& quest);
    bool IsFinishedWindowQueued() const;
    void ShowNew(const QuestList& changed);
    engine::Task<> ShowFinishedInLists(std::vector<const QuestConfig*> finished);

    QuestService& _quests;
    UIService& _ui;
    IUiManager& _windows;
    DialogueWindows& _dialogues;
    IGameSequenceService& _sequence;
    ShownWallet& _wallet;
    const WholeScreen& _screen;
    News& _news;
    int _nextPriority = Constants::UI::kQuest;  // so that one quest is shown after the other
    QuestList _comingNext;                      // new quests, shown once all finished ones have been
};

}  // namespace game
