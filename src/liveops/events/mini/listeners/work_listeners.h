#pragma once

#include <string>

#include "liveops/events/mini/listeners/mini_live_ops_progress_listener.h"

namespace game {

class ManufacturingHelperService;
struct Worker;

// Counts finished goods. Each of a house's goods has its own entry in PointsPerAction.
class ManufacturingMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    ManufacturingMiniLiveOpsProgressListener(IEventRouter& events, ManufacturingHelperService& houses)
        : MiniLiveOpsProgressListener(events), _houses(houses) {}

private:
    void Subscribe(IEventRouter& events) override;
    void OnCompleted(const std::string& goodsId) const;

    const ManufacturingHelperService& _houses;
};

// Counts the neighbours' finished orders.
class OrdersCompletingMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    using MiniLiveOpsProgressListener::MiniLiveOpsProgressListener;

private:
    void Subscribe(IEventRouter& events) override;
};

// Counts the tools that are collected from a ship.
class ToolsCollectingMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    using MiniLiveOpsProgressListener::MiniLiveOpsProgressListener;

private:
    void Subscribe(IEventRouter& events) override;
};

// Counts the work of workers. PointsPerAction has three entries: for a task that takes no time, for any other task, and
// for each second of that.
class WorkerAssigningMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    using MiniLiveOpsProgressListener::MiniLiveOpsProgressListener;

private:
    void Subscribe(IEventRouter& events) override;
    void OnWorkerChanged(const Worker& worker) const;
    void CountWork(float totalTime, float timeSpent) const;
};

}  // namespace game
