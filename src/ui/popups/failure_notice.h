#pragma once

#include <exception>
#include <string>

#include "ui/windows/animated_window_base.h"

namespace game {

class SaveSystem;
class UIService;

// Something has failed, and the game goes on.
class FailureViewModel : public AnimatedWindowBase {
public:
    engine::Property<std::string> Title{this};  // a key
    engine::Property<std::string> Advice{this};

    // Tells the player what it was, and what to do.
    static void Show(UIService& ui, std::string title, const std::exception_ptr& failure);

    BOUND(Title, Advice)
    RECORD_FROM(AnimatedWindowBase, FailureViewModel)
};

// Tells the player when the game can't be saved.
class SaveFailureNotice : public engine::Tracked {
public:
    SaveFailureNotice(SaveSystem& saveSystem, UIService& ui);
};

}  // namespace game
