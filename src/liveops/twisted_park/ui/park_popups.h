#pragma once

#include "ui/windows/animated_window_base.h"

namespace game {

// An area of the park is healed.
class TwistedAreaHealedPopup final : public AnimatedWindowBase {
public:
    engine::Property<bool> IsLast{this};  // the whole park is healed now, and the willow awake

    BOUND(IsLast)
    RECORD_FROM(AnimatedWindowBase, TwistedAreaHealedPopup)
};

// The park's event is over, and what isn't healed grows over.
class ParkHealingLiveOpsEndedPopup final : public AnimatedWindowBase {
    RECORD_FROM(AnimatedWindowBase, ParkHealingLiveOpsEndedPopup)
};

}  // namespace game
