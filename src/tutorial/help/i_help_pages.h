#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "ui/sequence/i_game_action_creator.h"

namespace game {

// The help windows that tutorials open.
class IHelpPages {
public:
    virtual ~IHelpPages() = default;

    // At once.
    virtual engine::Task<> ShowBoosterHelp(std::string boosterId) = 0;
    // In the additional queue. Without a character nobody speaks.
    virtual void QueueMergeHelp(std::string itemName, int baseValue, int mergeValue, std::string characterId) = 0;
};

class NoHelpPages final : public IHelpPages {
public:
    engine::Task<> ShowBoosterHelp(std::string) override {
        SkipMissingWindow("TutorialBoostersHelpViewModel");
        return engine::DoneTask();
    }
    void QueueMergeHelp(std::string, int, int, std::string) override { SkipMissingWindow("TutorialHelpViewModel"); }
};

}  // namespace game
