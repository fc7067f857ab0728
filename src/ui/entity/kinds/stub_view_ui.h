#pragma once

#include "engine/records/describe.h"
#include "ui/entity/bubble_data.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/hosts/stateful_view_ui.h"
#include "ui/entity/popups/states/base_entity_popup_state.h"

namespace game {

class RewardProcessor;

enum class StubBubbleState {
    None,
    Idle,
    ActivationInProgress,
    ReadyToActivate,
    SuperWorkerInProgress,
    CanUseSuperWorker,
    Obsolete,
};

// Over an item that must be activated before it can be used, or that is no longer needed.
class StubViewUI final : public StatefulViewUI<StubBubbleState>, public IAssignWorkerPlacement {
public:
    struct BubblesData {
        BubbleData InProgress, OnTapAssignWorker, ReadyToActivate;
        BubbleData Obsolete{.Scale = 0.0075f};  // small, because an event may leave dozens of them
        RECORD(BubblesData, InProgress, OnTapAssignWorker, ReadyToActivate, Obsolete)
    };
    BubblesData Bubbles;
    RECORD_FROM(EntityViewUI, StubViewUI, Bubbles)

    void Construct(RewardProcessor& rewards) { _rewards = &rewards; }
    const BubbleData& OnTapAssignWorker() const override { return Bubbles.OnTapAssignWorker; }

private:
    void OnInit() override { UpdateWithWorkers(); }
    State DeriveState() const override;
    void CreateBubbles(State state) override;

    RewardProcessor* _rewards = nullptr;
};

}  // namespace game
