#pragma once

#include <string>

#include "ui/windows/animated_window_base.h"

namespace game {

class SaveSystem;
class UIService;

class SaveFailedViewModel : public AnimatedWindowBase {
public:
    engine::Property<std::string> Advice{this};

    BOUND(Advice)
    RECORD_FROM(AnimatedWindowBase, SaveFailedViewModel)
};

// Tells the player when the game can't be saved, and what to do. The game goes on.
class SaveFailureNotice : public engine::Tracked {
public:
    SaveFailureNotice(SaveSystem& saveSystem, UIService& ui);
};

}  // namespace game
