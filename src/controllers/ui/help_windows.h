#pragma once

#include "engine/tasks/task.h"

namespace game {

class UIService;

// The windows that explain how to play.
class HelpWindows final {
public:
    explicit HelpWindows(UIService& ui) : _ui(ui) {}

    engine::Task<> OpenFloatingInfoWindow();
    engine::Task<> OpenDefaultMergeWindow();
    engine::Task<> OpenBigMergeWindow();

private:
    UIService& _ui;
};

}  // namespace game
