#pragma once

#include <span>
#include <string>
#include <vector>

#include "liveops/events/sweets/dovoredo_varu_graph.h"
#include "liveops/events/sweets/slot_machine_result.h"

namespace game {

class IConfigManager;

// The reels, and what they pay. It knows neither player nor wallet.
class DovoredoVaruSlotMachine {
public:
    DovoredoVaruSlotMachine(std::span<const std::string> lineIds, const IConfigManager& configs)
        : _configs(configs), _reels(DovoredoVaruGraph::ConstructGraph(lineIds, configs)) {}

    // Draws a symbol for each reel. The first ones may be given; those beyond the last reel are ignored.
    std::vector<std::string> Draw(std::vector<std::string> symbols, bool isFree) const;
    SlotMachineResultRewards RewardsOf(std::span<const std::string> symbols, int multiplier) const;

private:
    const IConfigManager& _configs;
    DovoredoVaruGraph _reels;
};

}  // namespace game
