#pragma once

#include "ui/entity/hosts/entity_view_ui.h"

namespace game {

// The bubbles over what the player collects. They have no states.
class CollectableViewUI : public EntityViewUI {
public:
    struct BubblesData {
        BubbleData OnTapIdle;
        RECORD(BubblesData, OnTapIdle)
    };
    BubblesData Bubbles;

    RECORD_FROM(EntityViewUI, CollectableViewUI, Bubbles)
};

class AutoCollectableViewUI final : public CollectableViewUI {
    RECORD_FROM(CollectableViewUI, AutoCollectableViewUI)
};

class GoodsViewUI final : public CollectableViewUI {
    RECORD_FROM(CollectableViewUI, GoodsViewUI)
};

}  // namespace game
