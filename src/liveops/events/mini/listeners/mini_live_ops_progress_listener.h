#pragma once

#include "framework/disposables/disposable_collection.h"

namespace game {

class IEventRouter;
class MiniLiveOpsProgressCalculator;
struct MiniLiveOpsConfig;

// Turns one kind of action into the points of a mini event.
class MiniLiveOpsProgressListener {
public:
    explicit MiniLiveOpsProgressListener(IEventRouter& events) : _events(events) {}
    virtual ~MiniLiveOpsProgressListener() = default;

    // Starts to count.
    void Init(const MiniLiveOpsConfig& config, MiniLiveOpsProgressCalculator& calculator);
    void Dispose() { _subscriptions.Dispose(); }

protected:
    virtual void Subscribe(IEventRouter& events) = 0;
    // Throws when the config has no such entry.
    float PointsPerAction(size_t index) const;
    // Drops the fraction. Returns how many points were counted, after a possible doubling.
    int AddProgress(float points) const;

    const MiniLiveOpsConfig* _config = nullptr;
    MiniLiveOpsProgressCalculator* _calculator = nullptr;
    DisposableCollection _subscriptions;

private:
    IEventRouter& _events;
};

}  // namespace game
