#pragma once

#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class IUiManager;

enum class HarborPanels { None, Main, Ship, Cargo };
ENUM_NAMES(HarborPanels, None, Main, Ship, Cargo)

// Explains the harbor step by step, or one thing in its window.
class HarborHelpViewModel final : public AnimatedWindowBase {
public:
    engine::Property<HarborPanels> CurrentPanel{this};

    void SetPanel(HarborPanels panel) {
        CurrentPanel = HarborPanels::None;  // the steps begin anew, even if this page is shown already
        CurrentPanel = panel;
    }

    BOUND(CurrentPanel)
    RECORD_FROM(AnimatedWindowBase, HarborHelpViewModel)
};

// At once, over whatever window is open.
engine::Task<> OpenHarborHelp(IUiManager& windows, HarborPanels panel);

}  // namespace game
