#pragma once

#include <memory>
#include <string>
#include <utility>

namespace game {

struct LiveOpsIslandContext;
struct LiveOpsIslandRewardConfig;
struct RewardObject;

// Pays the reward for a totem that has opened its area.
class LiveOpsIslandAreaLockersHandler {
public:
    LiveOpsIslandAreaLockersHandler(std::string liveOpsId, LiveOpsIslandContext& game)
        : _liveOpsId(std::move(liveOpsId)), _game(game) {}

    // The board items for the last area, until its window has closed.
    std::shared_ptr<game::RewardObject> RewardObject;

    void CompleteAreaLocker(const LiveOpsIslandRewardConfig& reward);
    void ResetRewardObject() { RewardObject = nullptr; }

private:
    std::string _liveOpsId;
    LiveOpsIslandContext& _game;
};

}  // namespace game
