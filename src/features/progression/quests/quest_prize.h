#pragma once

#include <string>

#include "save/sections/quests_data.h"

namespace game {

// A reward that is earned, and waits to be taken in the window of the quest lists.
struct QuestPrize {
    QuestType List = QuestType::Daily;
    std::string Place;  // the name of the button that he taps for it
    std::string ItemId;

    auto operator<=>(const QuestPrize&) const = default;
};

}  // namespace game
