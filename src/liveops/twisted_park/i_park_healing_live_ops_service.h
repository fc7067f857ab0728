#pragma once

namespace game {

// The events in which the twisted park is healed.
class IParkHealingLiveOpsService {
public:
    virtual ~IParkHealingLiveOpsService() = default;
    // Whether an event runs or is in its last chance.
    virtual bool IsActive() const = 0;
    // Opens the park's window for the running event, at once, on the event's tab. Does nothing when no event runs.
    virtual void OpenWindow() = 0;
};

}  // namespace game
