#pragma once

#include <string>

#include "ui/windows/animated_window_base.h"

namespace game {

// The window of a live op. While it is open, its live op doesn't end. When it closes, the status machine is told.
class BaseLiveOpsWindow : public AnimatedWindowBase {
public:
    std::string ID;  // set by whoever fills the window

    std::string_view Topic() const override { return ID; }

    RECORD_FROM(AnimatedWindowBase, BaseLiveOpsWindow)
};

}  // namespace game
