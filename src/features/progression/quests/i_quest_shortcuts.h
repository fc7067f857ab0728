#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

// What the debug menu's common cheats ask of the quests.
class IQuestShortcuts {
public:
    virtual ~IQuestShortcuts() = default;

    // Creates the quest, starts it and completes it. If it can't be created, that is logged.
    virtual void CompleteProgressQuest(const std::string& questId) = 0;
    // Opens at once, without waiting in the queue of windows.
    virtual engine::Task<> ShowBootcampRewards() = 0;
    // Enables or disables the first button of the new-quest window.
    virtual void SetNewQuestWindowClosable(bool isClosable) = 0;
};

}  // namespace game
