#pragma once

#include "features/buildings/workers/worker_service.h"
#include "map/levels/map_level_service.h"
#include "offers/products/game_product.h"

namespace game {

class ExtraWorkerProduct final : public GameProduct {
public:
    ExtraWorkerProduct(std::string id, WorkerService& workers, const MapLevelService& mapLevels)
        : GameProduct(std::move(id)), _workers(workers), _mapLevels(mapLevels) {}

    bool CanAdd() const override { return _mapLevels.GetLevelType() == MapLevelType::Main; }
    engine::Task<> AddReward() override {
        _workers.AddExtraWorker();
        return engine::DoneTask();
    }

private:
    WorkerService& _workers;
    const MapLevelService& _mapLevels;
};

}  // namespace game
