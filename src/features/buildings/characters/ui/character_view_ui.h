#pragma once

#include "engine/records/describe.h"
#include "engine/scene/ref.h"
#include "ui/entity/bubble_data.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace engine {
class TemplateRef;
}

namespace game {

class CharacterBubblePreOrderViewModel;
class CharacterWindows;
class ICharacterOrdersAmountControlService;

enum class CharacterBubbleState { None, PreOrder, InProgress, Ready, InCooldown };

// Over a neighbour: the order that he could make, is making, or has finished.
class CharacterViewUI final : public StatefulViewUI<CharacterBubbleState> {
public:
    struct BubblesData {
        BubbleData PreOrder, InProgress, Ready;
        RECORD(BubblesData, PreOrder, InProgress, Ready)
    };
    BubblesData Bubbles;
    RECORD_FROM(EntityViewUI, CharacterViewUI, Bubbles)

    void Construct(ICharacterOrdersAmountControlService& amountControl, CharacterWindows& windows) {
        _amountControl = &amountControl;
        _windows = &windows;
    }

private:
    void OnInit() override;
    void OnCleanup() override;
    State DeriveState() const override;
    void CreateBubbles(State state) override;
    void RefreshBubbles() override;

    template <class Bubble>
    Bubble& ShowOrder(const engine::TemplateRef& source, const BubbleData& placement, Action onTap);

    ICharacterOrdersAmountControlService* _amountControl = nullptr;
    CharacterWindows* _windows = nullptr;
    engine::Ref<CharacterBubblePreOrderViewModel> _bubblePreOrder;
};

}  // namespace game
