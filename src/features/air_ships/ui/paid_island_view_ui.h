#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "features/air_ships/air_ships.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/entity/bubble_data.h"
#include "ui/entity/hosts/level_object_view_ui.h"

namespace game {

class AirShipServiceAdapter;
class PaidIslandLevelObjectView;
class ResourceSourceBubbleInProgressViewModel;

// Counts an airship's trip down over its mooring, and offers to end it once that is free.
class PaidIslandViewUI final : public LevelObjectViewUI, public engine::IUpdated {
public:
    void Construct(AirShipServiceAdapter& airShips) { _airShips = &airShips; }
    void Init(PaidIslandLevelObjectView& island);
    void OnUpdate() override;

    RECORD_FROM(LevelObjectViewUI, PaidIslandViewUI, bubbleData)

private:
    void FindAirShip();
    void Show(bool isShown);
    engine::Task<> Complete();

    BubbleData bubbleData;
    AirShipServiceAdapter* _airShips = nullptr;
    AirShipPtr _airShip;
    engine::Ref<ResourceSourceBubbleInProgressViewModel> _countdown;
    DisposableCollection _openSubscription;  // while it waits for its airship
};

}  // namespace game
