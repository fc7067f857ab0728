#pragma once

#include "engine/container/injected.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

class IParkHealingLiveOpsService;
class ITwistedAreaServiceAdapter;

enum class TwistedGeneratorBubbleState {
    None,
    Idle,
    InProgress,
    Ready,
    BeforeTimeout,
    TimeoutInProgress,
    SuperWorkerInProgress,
    CanUseSuperWorker,
    Unavailable,
};

// Twisted sources can be used while a park event runs, and always once the whole park is healed.
bool IsTwistedSourceAwake(const IParkHealingLiveOpsService& parkHealing, const ITwistedAreaServiceAdapter& areas);

// The bubbles over a twisted source: its uses, its work, and its rest.
class TwistedGeneratorViewUI final : public StatefulViewUI<TwistedGeneratorBubbleState> {
public:
    struct BubblesData {
        BubbleData Idle, InProgress, Ready, TimeoutInProgress, OnTapIdle, OnTapAssignWorker;
        RECORD(BubblesData, Idle, InProgress, Ready, TimeoutInProgress, OnTapIdle, OnTapAssignWorker)
    };
    BubblesData Bubbles;
    RECORD_FROM(EntityViewUI, TwistedGeneratorViewUI, Bubbles)

    void Construct(IParkHealingLiveOpsService& parkHealing, ITwistedAreaServiceAdapter& areas) {
        _parkHealing = &parkHealing;
        _areas = &areas;
    }

private:
    void OnInit() override;
    State DeriveState() const override;
    void CreateBubbles(State state) override;
    void ShowUses();

    const IParkHealingLiveOpsService* _parkHealing = nullptr;
    const ITwistedAreaServiceAdapter* _areas = nullptr;
};

}  // namespace game
