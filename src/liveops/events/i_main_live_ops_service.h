#pragma once

#include <string>

#include "save/constants.h"

namespace game {

// A main event that runs.
class IMainLiveOpsProcessor {
public:
    virtual ~IMainLiveOpsProcessor() = default;
    virtual int GetRemainingTime() const = 0;  // in whole seconds
};

class IMainLiveOpsService {
public:
    virtual ~IMainLiveOpsService() = default;
    // Null while no main event runs.
    virtual IMainLiveOpsProcessor* TryGetMainLiveOpsProcessor() = 0;
    // What the ids of its entities begin with; empty while none runs.
    virtual std::string GetMainLiveOpsPrefix() const = 0;
    // That of the running event, else of the last one, else coins.
    virtual std::string GetMainLiveOpsCurrencyID() = 0;
};

class NoMainLiveOps : public IMainLiveOpsService {
public:
    IMainLiveOpsProcessor* TryGetMainLiveOpsProcessor() override { return nullptr; }
    std::string GetMainLiveOpsPrefix() const override { return {}; }
    std::string GetMainLiveOpsCurrencyID() override { return Constants::kSoftCurrencyId; }
};

}  // namespace game
