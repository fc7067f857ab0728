#pragma once

#include <algorithm>
#include <memory>
#include <span>

#include "save/sections/harbor_data.h"

namespace game {

using ShipPtr = std::shared_ptr<HarborShipData>;

inline int MissingCount(const ShipCargoData& slot) { return slot.Capacity - slot.Count; }

inline int CountOpenedSlots(std::span<const ShipCargoData> slots) {
    return static_cast<int>(std::ranges::count_if(slots, &ShipCargoData::IsOpened));
}

// Only opened slots have a reward, so this is also the index of that slot's reward.
inline int OpenedSlotsBefore(const HarborShipData& ship, int slotIndex) {
    return CountOpenedSlots(std::span(ship.Cargo).first(slotIndex));
}

// Null unless a reward waits in that slot.
inline const ExtendedRewardEntry* WaitingRewardOf(const HarborShipData& ship, int slotIndex) {
    const size_t place = OpenedSlotsBefore(ship, slotIndex);
    const bool waits = ship.Cargo[slotIndex].IsOpened && place < ship.Rewards.size() && ship.Rewards[place].Amount > 0;
    return waits ? &ship.Rewards[place] : nullptr;
}

}  // namespace game
