#pragma once

#include <span>
#include <string>

namespace game {

class IQuestService {
public:
    virtual ~IQuestService() = default;
    // One for each day of the daily quests.
    virtual std::span<const std::string> DailyQuestRewardIDs() const = 0;
    virtual int UnfinishedProgressQuestCount() const = 0;
};

class NoQuests : public IQuestService {
public:
    std::span<const std::string> DailyQuestRewardIDs() const override { return {}; }
    int UnfinishedProgressQuestCount() const override { return 0; }
};

}  // namespace game
