/*
 * Defines the quest events. A listener gets the quest itself by reference and may change it, but
 * gets the step data as const.
 */
#pragma once

#include <string>

#include "framework/events/game_event.h"

// Quests and battle pass.
namespace game {

class Quest;

struct BattlePassStepCompletedEventData {
    int EnergyAmount = 0;
    int StepCount = 0;
    int StepsAmount = 0;
    std::string BattlePassId;
};

struct QuestStatusChangedEvent : GameEvent<Quest&> {};
struct BattlePassStepCompletedEvent : GameEvent<BattlePassStepCompletedEventData> {};

}  // namespace game
