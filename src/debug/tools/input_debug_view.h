#pragma once

#include <initializer_list>
#include <vector>

#include "debug/tools/debug_elements.h"

namespace game {

class CameraRoot;
class EventHandler;
class PointerHandler;
struct ScreenInput;

// Fills one column of the input overlay. Its first text is only a heading.
class InputDebugController : public engine::Component {
public:
    virtual void Initialize() {}
    virtual void Show() {}

protected:
    void SetTitles(std::initializer_list<const char*> texts, std::initializer_list<const char*> flags);
    void SetBools(std::initializer_list<bool> flags);
    void SetText(size_t slot, std::string text) { textDebugViews.at(slot)->SetValue(std::move(text)); }

private:
    std::vector<engine::Ref<BoolDebugView>> boolDebugViews;
    std::vector<engine::Ref<TextDebugView>> textDebugViews;
    RECORD_FROM(engine::Component, InputDebugController, boolDebugViews, textDebugViews)
};

// One of the board's two pointers.
class PointerDebugController final : public InputDebugController {
public:
    void Construct(EventHandler& eventHandler) { _eventHandler = &eventHandler; }
    void Initialize() override;
    void Show() override;

private:
    bool _isSecondary = false;
    RECORD_FROM(InputDebugController, PointerDebugController, _isSecondary)

    EventHandler* _eventHandler = nullptr;
};

// One of the camera's two touches.
class TouchDebugController final : public InputDebugController {
public:
    void Construct(CameraRoot& cameraRoot) { _cameraRoot = &cameraRoot; }
    void Initialize() override;
    void Show() override;

private:
    bool _isSecond = false;
    RECORD_FROM(InputDebugController, TouchDebugController, _isSecond)

    CameraRoot* _cameraRoot = nullptr;
};

// The ids of all pointers that are down on the board.
class ActivePointerDebugView final : public engine::Component, public engine::IUpdated {
public:
    void Construct(EventHandler& eventHandler) { _eventHandler = &eventHandler; }

private:
    void OnUpdate() override;

    engine::Ref<engine::Label> pointersText;
    RECORD_FROM(engine::Component, ActivePointerDebugView, pointersText)

    EventHandler* _eventHandler = nullptr;
};

// What the board and the camera see of the fingers, live.
class InputDebugView final : public DebugOverlay, public engine::IUpdated {
private:
    void OnEnabled() override;
    void OnUpdate() override;

    std::vector<engine::Ref<InputDebugController>> inputDebugControllers;
    RECORD_FROM(DebugOverlay, InputDebugView, inputDebugControllers)
};

}  // namespace game
