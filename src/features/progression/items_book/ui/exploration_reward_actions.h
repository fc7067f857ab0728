#pragma once

#include <string>

#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "framework/rewards/reward_entry.h"

namespace engine {
class Object;
}

namespace game {

class ICommandsProcessor;
class IConfigManager;
class ItemBookService;
class UIAnimationsManager;

// Pays for a find of the books. Windows call it directly: a route doesn't carry where the flight starts.
class ExplorationRewardActions {
public:
    ExplorationRewardActions(ItemBookService& book, IConfigManager& configs, ICommandsProcessor& commands,
                             UIAnimationsManager& flights)
        : _book(book), _configs(configs), _commands(commands), _flights(flights) {}

    RewardEntry RewardOf(const std::string& entityId) const;
    // Pays only once for each item. The reward flies from sourceTransform, unless that is null.
    engine::Task<> CollectEntityExplorationReward(std::string entityId, engine::Ref<engine::Object> sourceTransform);

private:
    const ItemBookService& _book;
    const IConfigManager& _configs;
    ICommandsProcessor& _commands;
    UIAnimationsManager& _flights;
};

}  // namespace game
