#pragma once

#include "engine/ui/layout/frame.h"
#include "ui/windows/ui_window_base.h"

namespace game {

// Put it into a template to follow a piece of UI in the log.
class UIPositionDebugger final : public engine::Component, public engine::IUpdated {
private:
    void OnCreated() override { LogPosition("OnCreated: "); }
    void OnUpdate() override { LogPosition(""); }
    void LogPosition(std::string_view label) const;

    engine::Ref<engine::Frame> rectTransform;
    RECORD_FROM(engine::Component, UIPositionDebugger, rectTransform)
};

// Two blanks to try things out with: a part of the scene, and a window.
class CommonCheatDebug final : public engine::Component {
    RECORD_FROM(engine::Component, CommonCheatDebug)
};

class TestWindowViewModel final : public UiWindowBase {
    RECORD_FROM(UiWindowBase, TestWindowViewModel)
};

}  // namespace game
