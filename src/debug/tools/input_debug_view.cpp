#include "debug/tools/input_debug_view.h"

#include "board/input/event_handler.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"

DEFINE_COMPONENT(game::InputDebugController)
DEFINE_COMPONENT(game::PointerDebugController)
DEFINE_COMPONENT(game::TouchDebugController)
DEFINE_COMPONENT(game::ActivePointerDebugView)
DEFINE_COMPONENT(game::InputDebugView)

namespace game {

using namespace engine;

namespace {

std::string PointText(Vector2 point) { return Format("({0:F2}, {1:F2})", point.X, point.Y); }

}  // namespace

void InputDebugController::SetTitles(std::initializer_list<const char*> texts,
                                     std::initializer_list<const char*> flags) {
    for (size_t slot = 0; const char* title : texts) textDebugViews.at(slot++)->SetTitle(title);
    for (size_t slot = 0; const char* title : flags) boolDebugViews.at(slot++)->SetTitle(title);
}

void InputDebugController::SetBools(std::initializer_list<bool> flags) {
    for (size_t slot = 0; bool isActive : flags) boolDebugViews.at(slot++)->SetValue(isActive, isActive);
}

void PointerDebugController::Initialize() {
    SetTitles({_isSecondary ? "Secondary" : "Main", "Index", "Position", "Raw Pos"},
              {"Active", "Pressed", "Moved", "Released", "Click"});
}

void PointerDebugController::Show() {
    const auto& pointer = static_cast<const PointerHandler&>(_isSecondary ? _eventHandler->SecondaryPointer()
                                                                          : _eventHandler->MainPointer());
    SetText(1, ToText(pointer.PointerId()));
    SetBools({pointer.DragActive(), pointer.DragStarted(), pointer.DragInProcess(), pointer.DragFinished(),
              pointer.IsClick()});
    SetText(2, PointText(pointer.Position()));
    SetText(3, PointText(pointer.RawPosition()));
}

void TouchDebugController::Initialize() {
    SetTitles({_isSecond ? "Second" : "First", "Index", "Position", "Delta"},
              {"Active", "Pressed", "Holds", "Released"});
}

void TouchDebugController::Show() {
    const CameraInputs& inputs = _cameraRoot->InputProcessor->Inputs();
    const ScreenInput& touch = _isSecond ? inputs.SecondTouch : inputs.FirstTouch;
    SetText(1, _isSecond ? "1" : "0");
    SetBools({touch.Active, touch.Pressed, touch.Holds, touch.Released});
    if (!touch.Active) return;
    SetText(2, PointText(touch.Position));
    SetText(3, PointText(touch.DeltaPosition));
}

void ActivePointerDebugView::OnUpdate() {
    std::vector<std::string> ids;
    for (int id : _eventHandler->ActivePointers()) ids.push_back(ToText(id));
    pointersText->Text = Join(ids, ";");
}

void InputDebugView::OnEnabled() {
    for (const auto& controller : inputDebugControllers) controller->Initialize();
}

void InputDebugView::OnUpdate() {
    for (const auto& controller : inputDebugControllers) controller->Show();
}

}  // namespace game
