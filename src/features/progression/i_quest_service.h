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
    // Null, and reported, when it can't be made.
    virtual std::shared_ptr<Quest> CreateQuest(const std::string& id, QuestType type) = 0;
    // Null is reported.
    virtual void StartQuest(std::shared_ptr<Quest> quest) = 0;
};

}  // namespace game
