#pragma once

#include <string>

#include "ui/windows/animated_window_base.h"

namespace game {

// The window of a live op. While it is open its live op isn't put to rest, and the status machine hears of its closing.
class BaseLiveOpsWindow : public AnimatedWindowBase {
public:
    std::string ID;  // whoever fills the window sets it

    std::string_view Topic() const override { return ID; }

    RECORD_FROM(AnimatedWindowBase, BaseLiveOpsWindow)
};

}  // namespace game
