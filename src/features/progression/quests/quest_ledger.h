#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/container/injected.h"
#include "save/sections/quests_data.h"

namespace game {

class AnalyticsService;
class ICommandsProcessor;
class MapLevelDataProvider;
struct AddRewardsCommand;
struct QuestContext;
struct RewardObject;

// What the four processors and their service share.
struct QuestLedger {
    QuestLedger(QuestContext& context, QuestsDataProvider& section, MapLevelDataProvider& mapLevel,
                engine::Lazy<ICommandsProcessor> commands, engine::Lazy<AnalyticsService> analytics)
        : Context(context), Section(section), MapLevel(mapLevel), Commands(commands), Analytics(analytics) {}

    QuestContext& Context;
    QuestsDataProvider& Section;
    const MapLevelDataProvider& MapLevel;
    engine::Lazy<ICommandsProcessor> Commands;
    engine::Lazy<AnalyticsService> Analytics;

    QuestsData& Saved() const { return *Section.Data; }
    // The player's level on the loaded map.
    int PlayerLevel() const;
    // 0 and empty where there is no such key.
    int MetaInt(std::string_view key) const;
    std::vector<std::string> MetaList(std::string_view key) const;
    // Returns the reward object that holds the board items, which the caller has to show; null when there are none.
    std::shared_ptr<RewardObject> Grant(AddRewardsCommand command) const;
};

}  // namespace game
