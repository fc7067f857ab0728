#include "liveops/events/mini/listeners/work_listeners.h"

#include <algorithm>
#include <cmath>

#include "engine/log/log.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/events/mini/mini_live_ops_progress_calculator.h"
#include "save/config/entities/building_configs.h"
#include "save/sections/harbor_data.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/workers/worker.h"

namespace game {

using namespace engine;

void ManufacturingMiniLiveOpsProgressListener::Subscribe(IEventRouter& events) {
    events.Get<ManufacturingCompletedEvent>()
        .Subscribe([this](const std::string& goodsId) { OnCompleted(goodsId); })
        .AddTo(_subscriptions);
}

void ManufacturingMiniLiveOpsProgressListener::OnCompleted(const std::string& goodsId) const {
    if (goodsId.empty()) return LogError("Manufactured null goods");
    const HouseConfig* house = _houses.GetHouseByGoods(goodsId);
    if (!house) return LogError("House with goods with id " + goodsId + " not found!");
    AddProgress(PointsPerAction(std::ranges::find(house->Goods, goodsId) - house->Goods.begin()));
}

void OrdersCompletingMiniLiveOpsProgressListener::Subscribe(IEventRouter& events) {
    events.Get<CharacterProductionCompleteEvent>()
        .Subscribe([this] { AddProgress(PointsPerAction(0)); })
        .AddTo(_subscriptions);
}

void ToolsCollectingMiniLiveOpsProgressListener::Subscribe(IEventRouter& events) {
    events.Get<HarborShipRewardCollectedEvent>()
        .Subscribe([this](const HarborShipData& ship) {
            int points = 0;
            for (const RewardEntry& tools : ship.Rewards)
                points += static_cast<int>(PointsPerAction(0) * static_cast<float>(tools.Amount));
            _calculator->AddProgress(points);
        })
        .AddTo(_subscriptions);
}

void WorkerAssigningMiniLiveOpsProgressListener::Subscribe(IEventRouter& events) {
    events.Get<WorkerStatusChangedEvent>()
        .Subscribe([this](const std::shared_ptr<Worker>& worker) {
            if (worker) OnWorkerChanged(*worker);
        })
        .AddTo(_subscriptions);
    events.Get<SuperWorkerFinishedEvent>()
        .Subscribe([this](const EntityPtr& entity) {
            const auto* worker = entity->Find<SuperWorkerComponent>();
            if (worker && worker->CompletedTaskData)
                CountWork(worker->CompletedTaskData->TotalTime, worker->CompletedTaskData->TimeSpend);
        })
        .AddTo(_subscriptions);
}

void WorkerAssigningMiniLiveOpsProgressListener::OnWorkerChanged(const Worker& worker) const {
    if (!worker.IsFree() || !worker.CompletedTaskData) return;
    const CompletedWorkerTaskData& task = *worker.CompletedTaskData;
    if (task.TotalTime > 1) return CountWork(task.TotalTime, task.TimeSpend);
    AddProgress(PointsPerAction(0));
}

void WorkerAssigningMiniLiveOpsProgressListener::CountWork(float totalTime, float timeSpent) const {
    AddProgress(std::ceil(PointsPerAction(1) + PointsPerAction(2) * std::min(totalTime, timeSpent)));
}

}  // namespace game
