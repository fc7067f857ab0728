/*
 * Offers one action for each way in which rewards reach the board. Collections are found by their
 * cell and reward objects by their index, while a floating gift brings its resource and place
 * along. All three work on the shared game state through commands and the drop helper, and keep no
 * state of their own between calls.
 */
#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "framework/rewards/reward_entry.h"
#include "services/analytics/reward_source_data.h"

namespace game {

class AnalyticsDataProvider;
class GameState;
class ICommandsProcessor;
class IEntityMap;
class IMapLimiter;
class MapLevelDataProvider;
class ProducingHelper;
struct FloatingGiftsSettings;
struct RewardObject;

// Empties collections, reward objects and gifts onto the board. What doesn't fit stays inside.
class RewardActions {
public:
    RewardActions(GameState& state, IEntityMap& map, IMapLimiter& limiter, ICommandsProcessor& commands,
                  ProducingHelper& drops, AnalyticsDataProvider& analyticsData, MapLevelDataProvider& mapLevel,
                  const FloatingGiftsSettings& gifts)
        : _state(state),
          _map(map),
          _limiter(limiter),
          _commands(commands),
          _drops(drops),
          _analyticsData(analyticsData),
          _mapLevel(mapLevel),
          _gifts(gifts) {}

    engine::Task<> OpenCollection(int x, int y);
    // The index is the place in the SpawnedRewards list of the game state. It isn't the object's
    // own Index, which finds the analytics source.
    engine::Task<> SpawnWorldRewards(int rewardIndex);
    engine::Task<> CreateResourceFromFloatingGift(std::string resourceId, int x, int y, float delay);

private:
    // Puts all rewards but one into a reward object beside the grid.
    engine::Task<> SetAsideAllButOne(RewardEntries& rewards, const std::string& source);
    // Returns a value, so the result can still be used and changed after the stored record is
    // removed.
    RewardSourceData SourceOf(const RewardObject& object) const;

    GameState& _state;
    IEntityMap& _map;
    IMapLimiter& _limiter;
    ICommandsProcessor& _commands;
    ProducingHelper& _drops;
    AnalyticsDataProvider& _analyticsData;
    const MapLevelDataProvider& _mapLevel;
    const FloatingGiftsSettings& _gifts;
};

}  // namespace game
