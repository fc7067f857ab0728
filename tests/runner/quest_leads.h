#pragma once

#include <map>
#include <string>

#include "engine/time/world_clock.h"

class GameRun;

// Records where "Show me" leads from each open quest, every twenty seconds of play.
class QuestLeads {
public:
    void Look(GameRun& run);
    // One line for each quest: "   daily_chests (OpenCollectionQuest): chest_1 12, stall shop_chest_1 3, NOWHERE 1"
    std::string ToText() const;
    // The quests that led nowhere at any time; empty for none.
    std::string Lost() const;

private:
    engine::DateTime _next;
    std::map<std::string, std::map<std::string, int>> _answers;  // quest, lead
};
