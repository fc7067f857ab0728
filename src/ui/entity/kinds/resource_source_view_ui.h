#pragma once

#include "simulation/components/component_interfaces.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

class ResourceSourceBubbleIdleViewModel;

// Over a bush, rock or tree: its uses, its countdown, and then what it has made.
class ResourceSourceViewUI final : public StatefulViewUI<ProducingState> {
public:
    struct BubblesData {
        BubbleData Idle, InProgress, Ready, OnTapIdle;
        RECORD(BubblesData, Idle, InProgress, Ready, OnTapIdle)
    };
    BubblesData Bubbles;

    RECORD_FROM(EntityViewUI, ResourceSourceViewUI, Bubbles)

private:
    void OnInit() override;
    State DeriveState() const override;
    void CreateBubbles(State state) override;
    void DestroyStateUI() override;
    void OnCleanup() override;
    void ShowIdleBubble();
    void CountResources();

    // kept separately, because a barrage shows it even below its popup
    engine::Ref<ResourceSourceBubbleIdleViewModel> _bubbleIdle;
};

}  // namespace game
