#pragma once

#include <memory>

#include "engine/binding/property.h"
#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "engine/time/time_span.h"
#include "offers/products/game_product.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class MapLevelService;
class WorkerService;

// Calls the extra worker, and counts his time down.
class ExtraWorkerViewModel final : public AnimatedWindowBase, public engine::IUpdated {
public:
    engine::Property<bool> ExtraWorkerActive{this};
    engine::Property<engine::TimeSpan> ExtraWorkerTimeLeft{this};
    engine::Property<bool> CanCall{this};  // false away from the home island, the only place where he works

    void Construct(WorkerService& workers, MapLevelService& mapLevels);
    void UpdateData();
    void TryBuy();

    BOUND(ExtraWorkerActive, ExtraWorkerTimeLeft, CanCall, TryBuy)
    RECORD_FROM(AnimatedWindowBase, ExtraWorkerViewModel)

private:
    void OnUpdate() override;

    WorkerService* _workers = nullptr;
    std::unique_ptr<GameProduct> _product;
};

}  // namespace game
