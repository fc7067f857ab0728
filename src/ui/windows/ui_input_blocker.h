#pragma once

#include "ui/windows/ui_window_base.h"

namespace game {

// Covers the whole screen invisibly, and takes every tap until it is closed.
class UiInputBlocker : public UiWindowBase {
    RECORD_FROM(UiWindowBase, UiInputBlocker)
};

}  // namespace game
