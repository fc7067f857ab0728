#pragma once

#include <map>
#include <string>
#include <vector>

#include "economy/rewards/reward_processor.h"
#include "save/config/config_manager.h"
#include "save/config/world/reward_configs.h"
#include "support/game_fixture.h"

// Simulates how fast a player gets on in an event. The event, its draws and its prices are the real ones. Only the
// player's board is simplified: the items are in a bag.
class PacingTest : public GameTest {
protected:
    template <class Config>
    const Config& Find(const std::string& id) {
        return *Get<game::IConfigManager>().Get<Config>(id);
    }

    // Draws the rewards of one use of a source with these reward units.
    void Draw(const std::vector<std::string>& units) {
        std::vector<const game::RewardUnitConfig*> found;
        for (const std::string& id : units) found.push_back(&Find<game::RewardUnitConfig>(id));
        for (const game::RewardEntry& item : Get<game::RewardProcessor>().CalculateRewards(found, nullptr))
            Receive(item);
    }
    virtual void Receive(const game::RewardEntry& item) = 0;

    std::map<std::string, int> Bag;
};
