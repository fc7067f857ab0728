/*
 * Declares the production events, told apart by type; the payload is an EntityPtr except in two of
 * them, one empty and one with a goods id.
 */
#pragma once

#include <string>

#include "framework/events/game_event.h"
#include "simulation/entities/entity_ptr.h"

// Production and manufacturing.
namespace game {

struct SourceUsedEvent : GameEvent<EntityPtr> {};
struct BeforeProductionFinished : GameEvent<EntityPtr> {};
struct AfterProductionFinishedEvent : GameEvent<EntityPtr> {};
struct SourceGeneratorFinished : GameEvent<EntityPtr> {};
struct TimeOutEnergyGenCollected : GameEvent<> {};
struct ManufacturingGoodsAddedToQueueEvent : GameEvent<EntityPtr> {};
struct ManufacturingStartedEvent : GameEvent<EntityPtr> {};
// Gives no entity, unlike the started event, so a handler can't pair the two by EntityPtr.
struct ManufacturingCompletedEvent : GameEvent<std::string> {};  // goods id
struct ManufacturingNewSlotEvent : GameEvent<EntityPtr> {};

}  // namespace game
