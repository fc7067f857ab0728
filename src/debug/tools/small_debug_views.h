#pragma once

#include "engine/ui/layout/frame.h"
#include "ui/windows/ui_window_base.h"

namespace game {

// Add it to a template to write the position of a UI object into the log.
class UIPositionDebugger final : public engine::Component, public engine::IUpdated {
private:
    void OnCreated() override { LogPosition("OnCreated: "); }
    void OnUpdate() override { LogPosition(""); }
    void LogPosition(std::string_view label) const;

    engine::Ref<engine::Frame> rectTransform;
    RECORD_FROM(engine::Component, UIPositionDebugger, rectTransform)
};

// For experiments: a component in the scene, and a window.
class CommonCheatDebug final : public engine::Component {
    RECORD_FROM(engine::Component, CommonCheatDebug)
};

class TestWindowViewModel final : public UiWindowBase {
    RECORD_FROM(UiWindowBase, TestWindowViewModel)
};

}  // namespace game
