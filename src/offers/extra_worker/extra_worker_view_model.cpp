/*
 * Copies the worker's state into bound properties and lets the player call him through a product
 * that this window owns. Construct must run first, as the other methods use both the service and
 * the product.
 */
#include "offers/extra_worker/extra_worker_view_model.h"

#include "engine/scene/define_component.h"
#include "features/buildings/workers/worker_service.h"
#include "map/levels/map_level_service.h"
#include "offers/products/extra_worker_product.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::ExtraWorkerViewModel)

namespace game {

using namespace engine;

void ExtraWorkerViewModel::Construct(WorkerService& workers, MapLevelService& mapLevels) {
    _workers = &workers;
    _product = std::make_unique<ExtraWorkerProduct>("extra_worker", workers, mapLevels);
}

void ExtraWorkerViewModel::UpdateData() {
    ExtraWorkerActive = _workers->ExtraWorkerActive;
    CanCall = _product->CanAdd();
}

void ExtraWorkerViewModel::TryBuy() {
    // CanCall is only as fresh as the last UpdateData, so the product is asked again.
    if (IsClosing || !_product->CanAdd()) return;
    _product->AddReward().Forget();
    UpdateData();
}

void ExtraWorkerViewModel::OnUpdate() {
    if (!ExtraWorkerActive) return;
    TimeSpan left = _workers->GetExtraWorkerTimeLeft();
    // Exactly zero still counts as running; only a negative rest resets the worker.
    if (left < TimeSpan()) {
        _workers->ResetExtraWorker();
        UpdateData();
    }
    ExtraWorkerTimeLeft = TwoUnitsLeft(left);
}

}  // namespace game
