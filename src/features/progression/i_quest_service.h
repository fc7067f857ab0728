#pragma once

#include <memory>
#include <span>
#include <string>

namespace game {

class Quest;
enum class QuestType;

class IQuestService {
public:
    virtual ~IQuestService() = default;
    // One for each day of the daily quests.
    virtual std::span<const std::string> DailyQuestRewardIDs() const = 0;
    virtual int UnfinishedProgressQuestCount() const = 0;
    // Null, and logged, when the quest can't be made.
    virtual std::shared_ptr<Quest> CreateQuest(const std::string& id, QuestType type) = 0;
    // For null it logs an error.
    virtual void StartQuest(std::shared_ptr<Quest> quest) = 0;
};

}  // namespace game
