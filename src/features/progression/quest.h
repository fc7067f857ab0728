#pragma once

#include <memory>

#include "save/sections/quests_data.h"

namespace game {

// A quest that the player has been given. QuestStatusChangedEvent carries it.
class Quest {
public:
    virtual ~Quest() = default;

    std::shared_ptr<QuestData> Data;
};

}  // namespace game
