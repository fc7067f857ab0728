/*
 * Defines the twisted park's events. All but the first carry nothing, so their listeners must read
 * the current state elsewhere; the first passes its index as a const int reference.
 */
#pragma once

#include "framework/events/game_event.h"

// Twisted park.
namespace game {

struct TwistedAreaUnlockedEvent : GameEvent<int> {};  // area index
struct TwistedAreaHealedEvent : GameEvent<> {};
struct TwistedAreaLockedEvent : GameEvent<> {};
struct TwistedPopupOpenedEvent : GameEvent<> {};
struct TwistedParkDailyRewardsUpdatedEvent : GameEvent<> {};
struct ParkHealingProgressUpdatedEvent : GameEvent<> {};
struct ParkHealingLevelStateUpdatedEvent : GameEvent<> {};
struct StartHealingItemFlightEvent : GameEvent<> {};
struct StopHealingItemFlightEvent : GameEvent<> {};

}  // namespace game
