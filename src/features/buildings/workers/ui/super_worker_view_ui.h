#pragma once

#include "engine/records/describe.h"
#include "ui/entity/bubble_data.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

enum class SuperWorkerBubbleState { None, Idle, InProgress };

// Over a super worker who has used some of his time: how much is left.
class SuperWorkerViewUI final : public StatefulViewUI<SuperWorkerBubbleState> {
public:
    struct BubblesData {
        BubbleData InProgress, OnTap;
        RECORD(BubblesData, InProgress, OnTap)
    };
    BubblesData Bubbles;
    RECORD_FROM(EntityViewUI, SuperWorkerViewUI, Bubbles)

private:
    State DeriveState() const override;
    void CreateBubbles(State state) override;
};

}  // namespace game
