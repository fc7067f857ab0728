/*
 * Declares the events of houses, characters, workers, decorations and avatars. They add no members
 * to GameEvent, so a subscriber picks one by its type and gets what the template argument names,
 * or nothing where it is empty.
 */
#pragma once

#include <memory>
#include <string>

#include "framework/events/game_event.h"
#include "simulation/entities/entity_ptr.h"

// Houses, characters, workers, decorating and avatars.
namespace game {

class Worker;

struct HouseActivatedEvent : GameEvent<EntityPtr> {};
struct HousePartBuiltEvent : GameEvent<EntityPtr> {};
struct HouseUpgradedEvent : GameEvent<EntityPtr> {};
struct HouseBuiltRewardsCollectedEvent : GameEvent<EntityPtr> {};
struct CharacterProductSelectedEvent : GameEvent<EntityPtr> {};
struct CharacterProductionStartedEvent : GameEvent<EntityPtr> {};
struct CharacterProductionFinishedEvent : GameEvent<EntityPtr> {};
// Not related by inheritance to CharacterProductionFinishedEvent, though the payload is the same,
// so the two are separate events to subscribe to.
struct CharacterProductionCompleteEvent : GameEvent<EntityPtr> {};
struct CharacterCooldownFinishedEvent : GameEvent<EntityPtr> {};
struct CharacterExploredEvent : GameEvent<EntityPtr> {};
// The shared_ptr lets a handler keep the worker beyond the event, and it may name a type that is
// still incomplete.
struct WorkerStatusChangedEvent : GameEvent<std::shared_ptr<Worker>> {};
struct NoFreeWorkersEvent : GameEvent<EntityPtr> {};
struct SuperWorkerAssignedEvent : GameEvent<EntityPtr> {};
struct SuperWorkerFinishedEvent : GameEvent<EntityPtr> {};
struct DecorationFeatureOpenedEvent : GameEvent<> {};
struct DecorationStatusChangedEvent : GameEvent<std::string> {};  // id of the decoration's group
struct AvatarChangedEvent : GameEvent<std::string> {};            // avatar id
struct AvatarUnlockedEvent : GameEvent<> {};

}  // namespace game
