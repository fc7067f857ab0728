#pragma once

#include "engine/records/describe.h"
#include "engine/scene/ref.h"
#include "simulation/components/component_interfaces.h"
#include "ui/entity/bubble_data.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

class ResourceSourceBubbleIdleViewModel;

// Over a factory or generator of a main event. What it makes can be collected as soon as it has started.
class MainLiveOpsSourceViewUI : public StatefulViewUI<ProducingState> {
public:
    struct BubblesData {
        BubbleData Idle, Ready, OnTapIdle;
        RECORD(BubblesData, Idle, Ready, OnTapIdle)
    };
    BubblesData Bubbles;

    RECORD_FROM(EntityViewUI, MainLiveOpsSourceViewUI, Bubbles)

protected:
    void OnInit() override { UpdateWithFreeCells(); }

private:
    State DeriveState() const final;
};

class MainLiveOpsResourceSourceViewUI final : public MainLiveOpsSourceViewUI {
public:
    RECORD_FROM(MainLiveOpsSourceViewUI, MainLiveOpsResourceSourceViewUI)

private:
    void OnInit() override;
    void CreateBubbles(State state) override;
    void OnCleanup() override;
    void CountResources();

    engine::Ref<ResourceSourceBubbleIdleViewModel> _bubbleIdle;
};

class MainLiveOpsSourceGeneratorViewUI final : public MainLiveOpsSourceViewUI {
public:
    RECORD_FROM(MainLiveOpsSourceViewUI, MainLiveOpsSourceGeneratorViewUI)

private:
    void CreateBubbles(State state) override;
};

}  // namespace game
