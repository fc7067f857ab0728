#pragma once

#include "features/progression/quests/processors/quest_processor.h"

namespace game {

struct BootcampQuestConfig;

// A beginner's course: a fixed set for each level that the player reaches. All stay until the final reward.
class BootcampQuestProcessor final : public QuestProcessor {
public:
    explicit BootcampQuestProcessor(QuestLedger& ledger) : QuestProcessor(ledger, QuestType::Bootcamp) {}

    void SetConfigs() override;
    void AddQuests() override;
    void RestoreQuest(std::shared_ptr<QuestData> data) override;

private:
    std::vector<std::shared_ptr<QuestData>>& SavedQuests() const override;
    void AddQuestsOfLevel(int level);

    std::vector<const BootcampQuestConfig*> _configs;
};

}  // namespace game
