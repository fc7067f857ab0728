#pragma once

#include "ui/windows/animated_window_base.h"

// Windows without any code: their templates say what they show.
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

// Lessons open it. A tap anywhere closes it.
class TutorialClickWindowViewModel : public AnimatedWindowBase {
    RECORD_FROM(AnimatedWindowBase, TutorialClickWindowViewModel)
};

}  // namespace game
