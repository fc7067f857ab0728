#pragma once

#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

enum class GeneratorBubbleState {
    None,
    Idle,
    InProgress,
    Ready,
    BeforeTimeout,
    TimeoutInProgress,
    SuperWorkerInProgress,
    CanUseSuperWorker,
};

// Over a generator: the stars of its rank, its work, and its rest.
class SourceGeneratorViewUI final : public StatefulViewUI<GeneratorBubbleState> {
public:
    struct BubblesData {
        BubbleData Idle, InProgress, Ready, TimeoutInProgress, OnTapIdle, OnTapAssignWorker;
        RECORD(BubblesData, Idle, InProgress, Ready, TimeoutInProgress, OnTapIdle, OnTapAssignWorker)
    };
    BubblesData Bubbles;

    // Removes only the bubbles of its rest.
    void Clear() override;

    RECORD_FROM(EntityViewUI, SourceGeneratorViewUI, Bubbles)

private:
    void OnInit() override;
    State DeriveState() const override;
    void CreateBubbles(State state) override;
    void ShowRankStars();
};

}  // namespace game
