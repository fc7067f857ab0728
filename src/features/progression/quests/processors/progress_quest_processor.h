#pragma once

#include "features/progression/quests/processors/quest_processor.h"

namespace game {

class ILiveOpsIslandsService;
class ItemBookService;
class MapLevelService;
class NewsDataProvider;
class PlayerDataProvider;
class QuestBacktrace;
struct ErrandQuestConfig;
struct ProgressQuestConfig;

// The story's quests. Each is given as soon as its requirements are met, and pays when it is complete.
class ProgressQuestProcessor final : public QuestProcessor {
public:
    ProgressQuestProcessor(QuestLedger& ledger, PlayerDataProvider& player, NewsDataProvider& news,
                           engine::Lazy<ItemBookService> book, engine::Lazy<MapLevelService> mapLevels,
                           engine::Lazy<ILiveOpsIslandsService> islands, engine::All<QuestBacktrace> backtracers)
        : QuestProcessor(ledger, QuestType::Progress),
          _player(player),
          _news(news),
          _book(book),
          _mapLevels(mapLevels),
          _islands(islands),
          _backtracers(std::move(backtracers)) {}

    void SetConfigs() override;
    void AddQuests() override;
    // Done before the next frame.
    void LookForErrand() { _maySendOnErrand = true; }
    void AutoCompleteQuests() override;
    // Quests of other maps stay in the save, unchanged.
    void RestoreQuest(std::shared_ptr<QuestData> data) override;
    bool IsQuestReady(const ProgressQuestConfig& config) const;

    void RestoreBacktraceData();
    void SetBacktraceState(bool isActive);
    void BacktrackProgress();

private:
    std::vector<std::shared_ptr<QuestData>>& SavedQuests() const override;
    void OnQuestCreation(const QuestPtr& quest) override;
    void OnQuestRestoration(const QuestPtr& quest) override;
    void OnQuestCompletion(const QuestPtr& quest) override;
    void OnQuestPostCompletion(const QuestPtr& quest) override;

    bool IsFinished(const std::string& id) const;
    bool IsGiven(const std::string& id) const;
    bool HasSomethingToDo() const;
    void GiveErrand();
    // Completes the quests whose InstantCompleteQuestId was just completed.
    void CompleteTiedQuests();
    void DropFinishedQuests();
    void Report(const QuestConfig& config, bool isComplete) const;

    PlayerDataProvider& _player;
    NewsDataProvider& _news;
    engine::Lazy<ItemBookService> _book;
    engine::Lazy<MapLevelService> _mapLevels;
    engine::Lazy<ILiveOpsIslandsService> _islands;
    engine::All<QuestBacktrace> _backtracers;
    std::vector<const ProgressQuestConfig*> _progressQuestConfigs;  // without the errands
    std::vector<const ErrandQuestConfig*> _errands;
    bool _maySendOnErrand = false;              // an errand may be given at the next AutoCompleteQuests
    std::vector<std::string> _completedQuests;  // since the last AutoCompleteQuests
    std::vector<std::weak_ptr<Quest>> _questsToAutoComplete;
};

}  // namespace game
