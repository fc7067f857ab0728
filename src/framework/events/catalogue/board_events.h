/*
 * Declares the board's events as empty types that differ by name and payload. Entities stands for
 * a group and EntityPtr for a single one, while ids, merge data and the sort type travel as
 * themselves.
 */
#pragma once

#include <string>

#include "framework/events/game_event.h"
#include "simulation/entities/entity_ptr.h"

// Board entities, merging and sorting.
namespace game {

class Booster;
// Merge, like MergeData below, is a payload by value but still incomplete here, so GameEvent can't
// hold its argument as a member without the full type.
class Merge;
// A scoped enum declared without an underlying type uses int, so its definition must keep int too.
enum class SortType;
struct MergeData;

struct EntitiesCreatedEvent : GameEvent<Entities> {};
struct EntitiesCollectedEvent : GameEvent<Entities> {};
struct EntitiesSpawnedOnAreaEvent : GameEvent<Entities> {};
struct EntitiesBecomeAvailableEvent : GameEvent<Entities> {};
struct AutoCollectablesClaimedEvent : GameEvent<Entities> {};
struct EntityActivationStartedEvent : GameEvent<EntityPtr> {};
struct EntityActivatedEvent : GameEvent<EntityPtr> {};
struct EntityDestroyedEvent : GameEvent<std::string> {};  // entity id
struct MoveEvent : GameEvent<Entities> {};
struct MergeEvent : GameEvent<Merge> {};
struct MergeItemUsedEvent : GameEvent<EntityPtr> {};
struct MergeItemCanceledEvent : GameEvent<EntityPtr> {};
struct MergeCancelItemEvent : GameEvent<MergeData> {};
struct SortEvent : GameEvent<SortType> {};
// Despite the plural name, the payload is one EntityPtr and not Entities.
struct EntitiesSortedEvent : GameEvent<EntityPtr> {};
struct InstantCompleteEvent : GameEvent<EntityPtr> {};
struct DeliveryFinishedEvent : GameEvent<EntityPtr> {};
struct BoosterUsedEvent : GameEvent<Booster&> {};
struct CollectionOpenedEvent : GameEvent<EntityPtr> {};
struct NewExploredEntityEvent : GameEvent<std::string> {};              // entity id
struct ExploredEntityRewardCollectedEvent : GameEvent<std::string> {};  // entity id

}  // namespace game
