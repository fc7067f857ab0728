/*
 * Declares the events of harbor ships, airships and floatings. The ship events share one payload,
 * a mutable reference to HarborShipData, so a handler works on the object itself and gets no
 * ownership of it.
 */
#pragma once

#include <string>

#include "framework/events/game_event.h"
#include "simulation/entities/entity_ptr.h"

// Harbor, airship and floatings.
namespace game {

class FloatingView;
struct HarborShipData;

struct HarborShipArrivedEvent : GameEvent<HarborShipData&> {};
struct HarborShipOpenedEvent : GameEvent<HarborShipData&> {};
struct HarborCargoSlotUnlockedEvent : GameEvent<HarborShipData&> {};
struct HarborCargoLoadedEvent : GameEvent<HarborShipData&> {};
struct HarborShipSentEvent : GameEvent<HarborShipData&> {};
struct HarborShipRewardCollectedEvent : GameEvent<HarborShipData&> {};
struct HarborAllShipRewardsCollectedEvent : GameEvent<HarborShipData&> {};
// Has the same payload as HarborShipSentEvent, so the compiler won't notice when one is used in
// place of the other.
struct ShipSentEvent : GameEvent<HarborShipData&> {};
struct ShipCooldownPassedEvent : GameEvent<HarborShipData&> {};
struct ShipStateChangedEvent : GameEvent<HarborShipData&> {};
struct AirShipOpenedEvent : GameEvent<std::string> {};    // area id
struct AirShipFinishedEvent : GameEvent<std::string> {};  // area id
// Creation gives the view and collection gives the entity, so one handler can't serve both.
struct FloatingCreatedEvent : GameEvent<FloatingView&> {};
struct FloatingCollectedEvent : GameEvent<EntityPtr> {};

}  // namespace game
