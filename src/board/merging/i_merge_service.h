#pragma once

#include "engine/events/event.h"
#include "engine/time/date_time.h"

namespace game {

struct MergeData;

// Lets the player undo the last merge for a short time.
class IMergeService {
public:
    virtual ~IMergeService() = default;

    // Raised when undoing becomes possible or impossible.
    engine::Event<> CancelStateChanged;

    virtual bool CanCancelMerge() const = 0;
    // Until when the merge can be undone, in local time.
    virtual engine::DateTime CancelTimer() const = 0;
    // Null when nothing can be undone.
    virtual const game::MergeData* MergeData() const = 0;

    // If there is no room for the items, it tells the player so, and he can try again.
    virtual void CancelMerge() = 0;
    // Makes the merge permanent when its time is up, or when the player has used its results.
    virtual void UpdateCancelState() = 0;
};

}  // namespace game
