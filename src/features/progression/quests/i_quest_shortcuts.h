#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

// What the debug menu's common cheats ask of the quests.
class IQuestShortcuts {
public:
    virtual ~IQuestShortcuts() = default;

    // Creates, starts and completes it. One that can't be created is logged.
    virtual void CompleteProgressQuest(const std::string& questId) = 0;
    // At once, past the queue.
    virtual engine::Task<> ShowBootcampRewards() = 0;
    // Makes the first button of the new-quest window usable, or not.
    virtual void SetNewQuestWindowClosable(bool isClosable) = 0;
};

}  // namespace game
