#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

class Quest;

// Progress for the open quests of each list, and quests without their requirements.
class QuestsCheats final : public CheatSet {
public:
    static void Describe(CheatPage<QuestsCheats>& page);

    void AddWeeklyCurrency();
    void AddQuestProgress();
    void AddDailyQuestProgress();
    void AddWeeklyQuestProgress();
    void AddBootcampQuestProgress() { AddBootcampProgress(1); }
    void Add10BootcampQuestProgress() { AddBootcampProgress(10); }
    void AddFakeProgressQuest(const std::string& className, int target, const std::string& extraData);
    void AddProgressQuest(const std::string& id);

private:
    void AddBootcampProgress(int progress);
    void Begin(const std::shared_ptr<Quest>& quest);
};

}  // namespace game
