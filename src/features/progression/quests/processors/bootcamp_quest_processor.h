#pragma once

#include "features/progression/quests/processors/quest_processor.h"

namespace game {

struct BootcampQuestConfig;

// Quests for beginners: a fixed set for each level that the player reaches. All of them stay listed until the final
// reward is taken.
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
