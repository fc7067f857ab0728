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
    // Of the show's road: spent energy brings nothing more.
    virtual bool IsAtLastStep() const { return false; }
    // The page of its pass's help, and who speaks there.
    virtual std::string InstructionID() const { return {}; }
    virtual std::string CharacterID() const { return {}; }
    // The event's own window, at once, as the answer to a tap.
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
    // That of the running event, else of the last one, else coins.
    virtual std::string GetMainLiveOpsCurrencyID() = 0;
};

}  // namespace game
