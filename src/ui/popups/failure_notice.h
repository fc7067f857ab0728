#pragma once

#include <string>

#include "ui/windows/animated_window_base.h"

namespace game {

class ApplicationEntry;
class SaveSystem;
class SaveVersioningService;
class UIService;

// Tells the player that something has failed. The game goes on.
class FailureViewModel : public AnimatedWindowBase {
public:
    engine::Property<std::string> Title{this};  // a text's key
    engine::Property<std::string> Advice{this};

    // "title" and "advice" tell the player what has failed, and what he can do.
    static void Show(UIService& ui, std::string title, std::string advice);

    BOUND(Title, Advice)
    RECORD_FROM(AnimatedWindowBase, FailureViewModel)
};

// Tells the player when the game can't be saved.
class SaveFailureNotice : public engine::Tracked {
public:
    SaveFailureNotice(SaveSystem& saveSystem, UIService& ui);
};

// Tells the player when the server has a newer save that can't be loaded.
class ServerSaveNotice : public engine::Tracked {
public:
    ServerSaveNotice(ApplicationEntry& entry, const SaveVersioningService& saves, UIService& ui);
};

}  // namespace game
