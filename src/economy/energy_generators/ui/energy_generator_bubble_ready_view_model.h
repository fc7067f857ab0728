#pragma once

#include "ui/entity/bubbles/resource_source_bubble_ready_view_model.h"

namespace game {

// Shows how much energy waits in a generator.
class EnergyGeneratorBubbleReadyViewModel final : public ResourceSourceBubbleReadyViewModel {
public:
    engine::Property<bool> LongTimeUncollected{this, true};

    BOUND(LongTimeUncollected)
    RECORD_FROM(ResourceSourceBubbleReadyViewModel, EnergyGeneratorBubbleReadyViewModel)
};

}  // namespace game
