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

    // When the price can't be paid, that is reported and nothing is given.
    void ProcessPurchase(std::string lotteryShopID) { Exchange(std::move(lotteryShopID)).Forget(); }

private:
    engine::Task<> Exchange(std::string id);

    ICommandsProcessor& _commands;
    const IConfigManager& _configs;
};

}  // namespace game
