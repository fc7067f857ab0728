#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

class ICommandsProcessor;
class IConfigManager;

// Exchanges one currency for another, as a LotteryShopConfig says.
class LotteryShopService {
public:
    LotteryShopService(ICommandsProcessor& commands, IConfigManager& configs)
        : _commands(commands), _configs(configs) {}

    // If the player can't pay the price, that is logged and he gets nothing.
    void ProcessPurchase(std::string lotteryShopID) { Exchange(std::move(lotteryShopID)).Forget(); }

private:
    engine::Task<> Exchange(std::string id);

    ICommandsProcessor& _commands;
    const IConfigManager& _configs;
};

}  // namespace game
