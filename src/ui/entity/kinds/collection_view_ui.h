#pragma once

#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

class RewardProcessor;

enum class CollectionBubbleState { None, Ready, Obsolete };

struct CollectionBubblesData {
    BubbleData Ready;
    RECORD(CollectionBubblesData, Ready)
};

// The bubble over a chest. A tap on the chest opens it, so the bubble only shows when there is no room for the rest of
// its content.
class CollectionViewUI final : public StatefulViewUI<CollectionBubbleState> {
public:
    CollectionBubblesData Bubbles;

    void Construct(RewardProcessor& rewards) { _rewards = &rewards; }

    RECORD_FROM(EntityViewUI, CollectionViewUI, Bubbles)

private:
    void OnInit() override { UpdateWithFreeCells(); }
    State DeriveState() const override;
    void CreateBubbles(State state) override;
    void RefreshBubbles() override;

    RewardProcessor* _rewards = nullptr;
};

// The bubble over a box of animals. It shows whenever the box holds some.
class AnimalsCollectionViewUI final : public StatefulViewUI<CollectionBubbleState> {
public:
    CollectionBubblesData Bubbles;

    RECORD_FROM(EntityViewUI, AnimalsCollectionViewUI, Bubbles)

private:
    void OnInit() override { UpdateWithFreeCells(); }
    State DeriveState() const override { return State::Ready; }
    void CreateBubbles(State state) override;
    void RefreshBubbles() override;
};

}  // namespace game
