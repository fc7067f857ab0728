/*
 * Adds to the common bubble a flag for new decorations, which the view can bind to.
 */
#pragma once

#include "engine/binding/property.h"
#include "ui/entity/bubbles/simple_bubbles.h"

namespace game {

class DecorationBubbleViewModel final : public CommonBubbleInfoViewModel {
public:
    engine::Property<bool> HasNewDecoration{this};

    BOUND(HasNewDecoration)
    RECORD_FROM(CommonBubbleInfoViewModel, DecorationBubbleViewModel)
};

}  // namespace game
