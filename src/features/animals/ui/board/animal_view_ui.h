/*
 * Declares the view over an animal and the adapter through which feeding reaches it. One flag, set
 * by SetFeedState, decides the state, and the state decides the bubble at the next UpdateUI.
 */
#pragma once

#include "engine/records/describe.h"
#include "features/animals/feeding/i_feed_bubbles.h"
#include "ui/entity/bubble_data.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

class AnimalFeedService;
class GameEntity;

// DeriveState yields only Idle or Feed here, never None.
enum class AnimalBubbleState { None, Idle, Feed };

// Over an animal: that it is hungry.
class AnimalViewUI final : public StatefulViewUI<AnimalBubbleState> {
public:
    struct BubblesData {
        // This class uses only Feed. AnimalPopupUI reads the other two to place its panels.
        BubbleData Feed, AddToAviary, AddToInventory;
        RECORD(BubblesData, Feed, AddToAviary, AddToInventory)
    };

    BubblesData Bubbles;

    // Must come before the first tap, since FeedAnimal uses the service without a check.
    void Construct(AnimalFeedService& feedService) { _feedService = &feedService; }

    bool IsFeedActive() const { return _isFeedActive; }
    // The bubble changes at the next UpdateUI.
    void SetFeedState(bool isActive) { _isFeedActive = isActive; }
    void FeedAnimal();

    RECORD_FROM(EntityViewUI, AnimalViewUI, Bubbles)

private:
    State DeriveState() const override { return _isFeedActive ? State::Feed : State::Idle; }
    void CreateBubbles(State state) override;

    AnimalFeedService* _feedService = nullptr;
    bool _isFeedActive = false;
};

// Keeps no state of its own; the flag lives in each animal's AnimalViewUI.
class FeedBubbles final : public IFeedBubbles {
public:
    bool CanShow(const GameEntity& animal) const override;
    void SetFeedState(const GameEntity& animal, bool isHungry) override;
};

}  // namespace game
