#pragma once

#include "ui/windows/animated_window_base.h"

// Windows that only show what their templates say.
namespace game {

class ComingSoonPopup : public AnimatedWindowBase {
    RECORD_FROM(AnimatedWindowBase, ComingSoonPopup)
};

class MergeHelpViewModel : public AnimatedWindowBase {
    RECORD_FROM(AnimatedWindowBase, MergeHelpViewModel)
};

class BigMergeHelpViewModel : public AnimatedWindowBase {
    RECORD_FROM(AnimatedWindowBase, BigMergeHelpViewModel)
};

class FloatingHelpViewModel : public UiWindowBase {
    RECORD_FROM(UiWindowBase, FloatingHelpViewModel)
};

// A tap anywhere closes it. Lessons open it.
class TutorialClickWindowViewModel : public AnimatedWindowBase {
    RECORD_FROM(AnimatedWindowBase, TutorialClickWindowViewModel)
};

}  // namespace game
