#pragma once

#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

class RewardProcessor;

enum class HealingItemBubbleState { None, Idle, Obsolete };

// Over a healing item whose event is over: shows what the player gets for it instead.
class HealingItemViewUI final : public StatefulViewUI<HealingItemBubbleState> {
public:
    void Construct(RewardProcessor& rewards) { _rewards = &rewards; }

private:
    State DeriveState() const override;
    void CreateBubbles(State state) override;

    BubbleData _obsoleteBubbleData;
    RewardProcessor* _rewards = nullptr;

    RECORD_FROM(EntityViewUI, HealingItemViewUI, _obsoleteBubbleData)
};

}  // namespace game
