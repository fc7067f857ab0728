#pragma once

#include "simulation/components/component_interfaces.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

// Over what makes chests by itself during an event.
class CollectionSourceViewUI final : public StatefulViewUI<ProducingState> {
public:
    struct BubblesData {
        BubbleData Idle, InProgress, Ready;
        RECORD(BubblesData, Idle, InProgress, Ready)
    };
    BubblesData Bubbles;

    RECORD_FROM(EntityViewUI, CollectionSourceViewUI, Bubbles)

private:
    void OnInit() override { UpdateWithFreeCells(); }
    State DeriveState() const override;
    // Without the badge and the lifetime.
    void CreateStateUI() override { CreateBubbles(CurrentState()); }
    void CreateBubbles(State state) override;
};

}  // namespace game
