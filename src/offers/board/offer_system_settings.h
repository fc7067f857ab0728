#pragma once

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// The offers of single items that fly over the board. Times are seconds.
struct OfferSystemSettings {
    float MoveDelay = 0;        // until an offer that isn't dragged begins to drift
    engine::Vector3 MoveSpeed;  // the direction and speed of the drift
    float DetectionRange = 0;
    engine::Vector3 SpawnOffset;
    float BorderOverflowDistance = 0;
    float SameOfferSpawnDelay = 0;  // the least real time between two offers of the same item
    float SameTriggerSpawnDelay = 0;
    RECORD(OfferSystemSettings, MoveDelay, MoveSpeed, DetectionRange, SpawnOffset, BorderOverflowDistance,
           SameOfferSpawnDelay, SameTriggerSpawnDelay)
};

}  // namespace game
