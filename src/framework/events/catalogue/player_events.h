#pragma once

#include <string>

#include "framework/events/game_event.h"

// Player progress, currencies, energy and records.
namespace game {

struct ExperienceChangedEvent : GameEvent<int> {};   // delta; what the bar holds, after the undo of a merge
struct PlayerLevelChangedEvent : GameEvent<int> {};  // level
struct EnergyChangedEvent : GameEvent<int> {};       // delta
struct MaxEnergyBonusChangedEvent : GameEvent<> {};
struct EnergyShopClosedEvent : GameEvent<> {};
struct LotteryUsedEvent : GameEvent<int> {};                 // amount
struct NotEnoughResourcesEvent : GameEvent<std::string> {};  // resource id
struct RecordChangedEvent : GameEvent<std::string> {};       // record id

}  // namespace game
