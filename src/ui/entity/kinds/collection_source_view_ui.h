#pragma once

#include "simulation/components/component_interfaces.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

// The bubbles over an event's source that makes chests by itself.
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
    // Creates neither the badge nor the bubble with the lifetime.
    void CreateStateUI() override { CreateBubbles(CurrentState()); }
    void CreateBubbles(State state) override;
};

}  // namespace game
