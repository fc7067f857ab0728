#pragma once

#include <string>

#include "save/sections/quests_data.h"

namespace game {

// Earned, and still to be taken in the window of the lists.
struct QuestPrize {
    QuestType List = QuestType::Daily;
    std::string Place;  // the object on its page that he taps for it
    std::string ItemId;

    auto operator<=>(const QuestPrize&) const = default;
};

}  // namespace game
