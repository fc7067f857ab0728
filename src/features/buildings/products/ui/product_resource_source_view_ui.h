#pragma once

#include "engine/records/describe.h"
#include "engine/scene/ref.h"
#include "ui/entity/bubble_data.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

class ResourceSourceBubbleReadyViewModel;

enum class ProductSourceBubbleState { None, Ready, InProgress, FinalIdle, FinalInProgress, FinalReady };

// Over a fruit tree or a field: each of its harvests, and in the end that it can be cleared.
class ProductResourceSourceViewUI final : public StatefulViewUI<ProductSourceBubbleState> {
public:
    struct BubblesData {
        BubbleData Ready, InProgress, FinalIdle, FinalInProgress, FinalReady, OnTapInProgress, OnTapFinal;
        RECORD(BubblesData, Ready, InProgress, FinalIdle, FinalInProgress, FinalReady, OnTapInProgress, OnTapFinal)
    };
    BubblesData Bubbles;
    RECORD_FROM(EntityViewUI, ProductResourceSourceViewUI, Bubbles)

    // Shown only for the last use: only that costs energy, which counts for the event.
    void CreateLiveOpsUI() override;

private:
    void OnInit() override { UpdateWithFreeCells(); }
    State DeriveState() const override;
    void CreateBubbles(State state) override;
    void RefreshBubbles() override;
    void ShowHarvest();
    void ShowLastUse();

    engine::Ref<ResourceSourceBubbleReadyViewModel> _harvest;
};

}  // namespace game
