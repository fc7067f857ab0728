#pragma once

#include "ui/windows/ui_window_base.h"

namespace game {

// Lies unseen over the whole screen and takes every tap until it is closed.
class UiInputBlocker : public UiWindowBase {
    RECORD_FROM(UiWindowBase, UiInputBlocker)
};

}  // namespace game
