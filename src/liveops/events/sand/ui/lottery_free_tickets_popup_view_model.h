#pragma once

#include <string>

#include "engine/binding/property.h"
#include "ui/windows/animated_window_base.h"

namespace game {

enum class PopupState { RareRewards };
ENUM_NAMES(PopupState, RareRewards)

// A rare reward of the wheel. It is granted already.
class LotteryFreeTicketsPopupViewModel final : public AnimatedWindowBase {
public:
    engine::Property<PopupState> State{this};
    engine::Property<int> TicketsCount{this};  // how many of the thing on the icon
    engine::Property<std::string> Icon{this};

    BOUND(State, TicketsCount, Icon)
    RECORD_FROM(AnimatedWindowBase, LotteryFreeTicketsPopupViewModel)
};

}  // namespace game
