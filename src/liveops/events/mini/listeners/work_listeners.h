#pragma once

#include <string>

#include "liveops/events/mini/listeners/mini_live_ops_progress_listener.h"

namespace game {

class ManufacturingHelperService;
struct Worker;

// Each of a house's goods has its own entry of PointsPerAction.
class ManufacturingMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    ManufacturingMiniLiveOpsProgressListener(IEventRouter& events, ManufacturingHelperService& houses)
        : MiniLiveOpsProgressListener(events), _houses(houses) {}

private:
    void Subscribe(IEventRouter& events) override;
    void OnCompleted(const std::string& goodsId) const;

    const ManufacturingHelperService& _houses;
};

// Each order of a neighbour.
class OrdersCompletingMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    using MiniLiveOpsProgressListener::MiniLiveOpsProgressListener;

private:
    void Subscribe(IEventRouter& events) override;
};

// Each tool that a ship holds when it is collected from.
class ToolsCollectingMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    using MiniLiveOpsProgressListener::MiniLiveOpsProgressListener;

private:
    void Subscribe(IEventRouter& events) override;
};

// PointsPerAction: for a task that takes no time, for any other, and for each second worked on that.
class WorkerAssigningMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    using MiniLiveOpsProgressListener::MiniLiveOpsProgressListener;

private:
    void Subscribe(IEventRouter& events) override;
    void OnWorkerChanged(const Worker& worker) const;
    void CountWork(float totalTime, float timeSpent) const;
};

}  // namespace game
