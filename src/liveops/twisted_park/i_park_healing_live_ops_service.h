#pragma once

namespace game {

// The events in which the twisted park is healed.
class IParkHealingLiveOpsService {
public:
    virtual ~IParkHealingLiveOpsService() = default;
    // One runs or is in its last chance.
    virtual bool IsActive() const = 0;
    // The park's window for the event that runs, if one does; at once, and not on the tab with the map.
    virtual void OpenWindow() = 0;
};

}  // namespace game
