#pragma once

namespace game {

// The events in which the twisted park is healed.
class IParkHealingLiveOpsService {
public:
    virtual ~IParkHealingLiveOpsService() = default;
    virtual bool IsActive() const = 0;
};

class NoParkHealing : public IParkHealingLiveOpsService {
public:
    bool IsActive() const override { return false; }
};

}  // namespace game
