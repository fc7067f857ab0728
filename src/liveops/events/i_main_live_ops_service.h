#pragma once

#include <string>

#include "save/config/liveops/live_ops_type.h"
#include "save/constants.h"

namespace game {

class BaseLiveOpsProcessor;

// A main event that runs.
class IMainLiveOpsProcessor {
public:
    virtual ~IMainLiveOpsProcessor() = default;
    // Its config, status and time.
    virtual const BaseLiveOpsProcessor& LiveOp() const = 0;
    virtual bool IsChainFinished() const = 0;
    // Whether the show's road has reached its last step, where energy gives nothing more.
    virtual bool IsAtLastStep() const { return false; }
    // The help page of the event's pass, and the character who speaks there.
    virtual std::string InstructionID() const { return {}; }
    virtual std::string CharacterID() const { return {}; }
    // Opens the event's own window at once, because the player has tapped for it.
    virtual void OpenWindow() = 0;
};

class IMainLiveOpsService {
public:
    virtual ~IMainLiveOpsService() = default;
    // Null while no main event runs.
    virtual IMainLiveOpsProcessor* TryGetMainLiveOpsProcessor() = 0;
    virtual bool IsMainLiveOps(LiveOpsType type) const = 0;
    // What the ids of its entities begin with; empty while none runs.
    virtual std::string GetMainLiveOpsPrefix() const = 0;
    // The currency of the running event, else of the last one, else coins.
    virtual std::string GetMainLiveOpsCurrencyID() = 0;
};

}  // namespace game
