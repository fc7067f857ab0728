/*
 * Declares the view that hangs a bubble over the harbor. The state is never set by hand here:
 * DeriveState asks MostUrgentNeed each time, so the choice among competing needs is made in one
 * place. The service pointers stay null until Construct has run.
 */
#pragma once

#include <string>

#include "engine/scene/ref.h"
#include "features/harbor/ui/harbor_bubble_view_model.h"
#include "ui/entity/bubble_data.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

class HarborService;
class IManufacturingHelperService;
class UIService;

enum class HarborBubbleState {
    None,
    Idle,
    Locked,
    HasNewShip,
    HasShipUpgrade,
    HasRewards,
    ReadyForLoading,
    WaitingForLoading
};

class HarborLockedBubbleViewModel : public ViewModelBehaviour {
public:
    engine::Property<bool> IsLocked{this};

    BOUND(IsLocked)
    RECORD_FROM(ViewModelBehaviour, HarborLockedBubbleViewModel)
};

// Over the harbor: the one thing that it needs most.
class HarborViewUI final : public StatefulViewUI<HarborBubbleState> {
public:
    struct BubblesData {
        BubbleData Locked, NewShip, ShipUpgrade, Rewards;
        RECORD(BubblesData, Locked, NewShip, ShipUpgrade, Rewards)
    };
    BubblesData Bubbles;
    RECORD_FROM(EntityViewUI, HarborViewUI, Bubbles)

    void Construct(HarborService& harbor, IManufacturingHelperService& goods, UIService& ui) {
        _harbor = &harbor;
        _goods = &goods;
        _ui = &ui;
    }

private:
    // Pairs the chosen state with the resource it concerns, so one evaluation yields both.
    // DeriveState keeps only Kind and drops the resource.
    struct Need {
        State Kind;
        std::string ResourceId;  // a reward or a cargo
    };
    Need MostUrgentNeed() const;

    void OnInit() override;
    void OnCleanup() override;
    State DeriveState() const override { return MostUrgentNeed().Kind; }
    void CreateBubbles(State state) override;
    void RefreshBubbles() override;
    void ShowCall(const engine::TemplateRef& source, const BubbleData& placement);

    // Borrowed, not owned: Construct stores plain addresses, so the services must outlive this
    // view.
    HarborService* _harbor = nullptr;
    IManufacturingHelperService* _goods = nullptr;
    UIService* _ui = nullptr;
    engine::Ref<HarborBubbleViewModel> _bubble;
};

}  // namespace game
