/*
 * Declares the construction view of a zoo building, its states and its bubble placements.
 * Construct must supply the service before the finished bubble can be tapped, for that tap calls
 * FinishBuilding through the pointer.
 */
#pragma once

#include "engine/records/describe.h"
#include "ui/entity/bubble_data.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

class ZooBuildingService;

enum class ZooBuildingBubbleState { None, Idle, NonBuilt, Building, FinishBuild };

// Over a zoo building while it is built.
class ZooBuildingViewUI final : public StatefulViewUI<ZooBuildingBubbleState> {
public:
    struct BubblesData {
        // NonBuilt serves ZooBuildingPopupUI, which reads it from outside; the other two are used
        // by CreateBubbles.
        BubbleData NonBuilt, InProgress, FinishedBuild;
        RECORD(BubblesData, NonBuilt, InProgress, FinishedBuild)
    };

    BubblesData Bubbles;

    void Construct(ZooBuildingService& buildings) { _buildings = &buildings; }

    RECORD_FROM(EntityViewUI, ZooBuildingViewUI, Bubbles)

private:
    State DeriveState() const override;
    void CreateBubbles(State state) override;

    ZooBuildingService* _buildings = nullptr;
};

}  // namespace game
