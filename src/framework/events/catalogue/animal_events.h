/*
 * Declares the events about animals as empty types over GameEvent. The type tells the events apart
 * and the template argument is the payload: usually an EntityPtr, otherwise a number, an id or a
 * reference.
 */
#pragma once

#include <string>

#include "framework/events/game_event.h"
#include "simulation/entities/entity_ptr.h"

// Animals: aviaries, feeding and the zoo.
namespace game {

// The name is enough here, as the payload is a reference; a handler that uses the component needs
// its full definition.
class AviaryComponent;

struct AviaryUnlockedEvent : GameEvent<EntityPtr> {};
struct AviaryAnimalAddedEvent : GameEvent<EntityPtr> {};
struct AviaryOverflowEvent : GameEvent<AviaryComponent&> {};
struct AviaryStartProducingEvent : GameEvent<EntityPtr> {};
struct AviaryBrokenEvent : GameEvent<EntityPtr> {};
struct AviaryRepairedEvent : GameEvent<EntityPtr> {};
struct AviaryUpgradeStartedEvent : GameEvent<EntityPtr> {};
struct AviaryUpgradedEvent : GameEvent<EntityPtr> {};
struct AnimalFedEvent : GameEvent<EntityPtr> {};
struct FeedRewardReceivedEvent : GameEvent<int> {};  // reward price
struct ZooBuildingStartedBuildingEvent : GameEvent<EntityPtr> {};
struct ZooBuildingFinishedBuildingEvent : GameEvent<EntityPtr> {};
struct ZooInventoryAddedSlotsEvent : GameEvent<int> {};  // capacity
struct ZooInventoryAnimalAddedEvent : GameEvent<EntityPtr> {};
// Carries an id where the added event carries an EntityPtr, so a handler can't reach the entity
// through it.
struct ZooInventoryAnimalRemovedEvent : GameEvent<std::string> {};  // animal id

}  // namespace game
