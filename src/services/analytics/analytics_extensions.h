#pragma once

#include <string_view>

#include "save/sections/quests_data.h"

// The names that analytics use for the things of other features.
namespace game::AnalyticsExtensions {

// Offers on the board are always paid in gems.
constexpr std::string_view GetOfferTypeValue() { return "hard"; }

constexpr std::string_view GetQuestTypeValue(QuestType type) {
    switch (type) {
        case QuestType::Progress: return "quest_progress_rewards";
        case QuestType::Bootcamp: return "quest_bootcamp_rewards";
        case QuestType::Daily: return "quest_daily_rewards";
        case QuestType::Weekly: return "quest_weekly_rewards";
    }
    return "unknown";
}

}  // namespace game::AnalyticsExtensions
