#pragma once

#include "engine/events/event.h"
#include "engine/time/date_time.h"

namespace game {

struct MergeData;

// Taking the last merge back, for a short time.
class IMergeService {
public:
    virtual ~IMergeService() = default;

    // Whenever the chance comes or goes.
    engine::Event<> CancelStateChanged;

    virtual bool CanCancelMerge() const = 0;
    // When the chance ends, by the local clock.
    virtual engine::DateTime CancelTimer() const = 0;
    // Null without the chance.
    virtual const game::MergeData* MergeData() const = 0;

    // Without room for the items it says so, and the chance stays.
    virtual void CancelMerge() = 0;
    // Ends the chance when its time is up, or the player has made use of the merge.
    virtual void UpdateCancelState() = 0;
};

}  // namespace game
