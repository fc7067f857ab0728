#pragma once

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
};

class NoMainLiveOps final : public IMainLiveOpsService {
public:
    IMainLiveOpsProcessor* TryGetMainLiveOpsProcessor() override { return nullptr; }
};

}  // namespace game
