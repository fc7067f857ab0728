#pragma once

#include <map>
#include <memory>
#include <string>

#include "features/progression/quests/i_quest_shortcuts.h"
#include "features/progression/quests/quest.h"

namespace game {

class DialogueWindows;
class GameAction;
class IGameSequenceService;
class IUiManager;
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
                 const WholeScreen& screen);

    // By its place among the story's quests.
    engine::Task<> OpenQuestWindow(int index);
    engine::Task<> OpenDailyQuestWindow();
    engine::Task<> OpenBootcampRewardWindow();

    void CompleteProgressQuest(const std::string& questId) override;
    engine::Task<> ShowBootcampRewards() override;
    void SetNewQuestWindowClosable(bool isClosable) override;

private:
    void ShowFinished(const QuestList& changed);
    void ShowFinished(const QuestConfig& quest, int& priority);
    // A quest that is done has its window yet to come.
    bool IsFinishedToCome() const;
    void ShowNew(const QuestList& changed);
    engine::Task<> ShowFinishedInLists(std::vector<const QuestConfig*> finished);

    QuestService& _quests;
    UIService& _ui;
    IUiManager& _windows;
    DialogueWindows& _dialogues;
    IGameSequenceService& _sequence;
    ShownWallet& _wallet;
    const WholeScreen& _screen;
    std::map<std::string, std::weak_ptr<GameAction>>
        _toTell;            // the last words about finished ones, until he has heard them
    QuestList _comingNext;  // new ones, told of once all that is done has been
};

}  // namespace game
