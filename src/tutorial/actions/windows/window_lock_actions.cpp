// Decides which elements of a window the player can use.
#include "engine/ui/canvas_group.h"
#include "engine/ui/widgets/scroll_view.h"
#include "tutorial/actions/windows/element_action.h"
#include "ui/widgets/window_close_button_disabler.h"
#include "ui/windows/i_ui_manager.h"
#include "ui/windows/ui_input_blocker.h"

namespace game::tutorial {

using namespace engine;

// The object's own group. It gets one if it has none.
static Ref<CanvasGroup> GroupOf(Object* object, std::string_view name) {
    if (!object) return {};
    if (auto* group = object->Get<CanvasGroup>()) return group;
    LogWarning(Format("{0} has no CanvasGroup, so one is added", Colored(name, "yellow")));
    return &object->Add<CanvasGroup>();
}

// With onlyElementInteractable the player can use nothing but these elements of the window. Without it the whole window
// works again.
struct SetUIElementsInteractableAction : ExtendedTutorialAction {
    std::string _windowType, _windowID;
    std::vector<std::string> _elementPaths, _elementNames;  // one of each for an element
    bool _onlyElementInteractable = false;
    Ref<CanvasGroup> _window;
    std::vector<Ref<CanvasGroup>> _elements;

    void OnInit() override {
        ViewModelBehaviour* window = NeedWindow(_windowType, _windowID);
        if (!window) return;
        _window = GroupOf(&window->Owner(), _windowType);
        const size_t count = std::max(_elementPaths.size(), _elementNames.size());
        _elementPaths.resize(count);
        _elementNames.resize(count);
        for (size_t i = 0; i < count; ++i) {
            const std::string& name = _elementNames[i].empty() ? _elementPaths[i] : _elementNames[i];
            _elements.push_back(GroupOf(FindElement(window->Owner(), _elementPaths[i], _elementNames[i]), name));
        }
    }
    void OnStart() override {
        if (_window) _window->Interactable = !_onlyElementInteractable;
        for (const auto& element : _elements) {
            if (!element) continue;
            element->IgnoreParentGroups = _onlyElementInteractable;
            element->SetEnabled(true);
        }
        Finish();
    }
    ACTION(SetUIElementsInteractableAction, "Common/UI/Set multiple UI elements interactable", _windowType, _windowID,
           _elementPaths, _elementNames, _onlyElementInteractable)
};

struct SetUIElementInteractableAction : SetUIElementsInteractableAction {
    std::string _elementPath, _elementName;

    void OnInit() override {
        _elementPaths = {_elementPath};
        _elementNames = {_elementName};
        SetUIElementsInteractableAction::OnInit();
    }
    ACTION(SetUIElementInteractableAction, "Common/UI/Set single UI element interactable", _windowType, _windowID,
           _elementPath, _elementName, _onlyElementInteractable)
};

// In a locked window not even the elements that were set free on their own can be used.
struct SetUIWindowInteractableAction : ExtendedTutorialAction {
    std::string windowType, levelType;  // levelType is the id under which the window is bound
    bool interactable = false;
    Ref<CanvasGroup> _window;

    void OnInit() override {
        ViewModelBehaviour* window = NeedWindow(windowType, levelType);
        if (window) _window = GroupOf(&window->Owner(), windowType);
    }
    void OnStart() override {
        if (!_window) return Finish();
        _window->Interactable = interactable;
        for (CanvasGroup* group : _window->Owner().AllBelow<CanvasGroup>(true)) {
            if (!interactable && group != _window.Get()) group->IgnoreParentGroups = false;
        }
        Finish();
    }
    ACTION(SetUIWindowInteractableAction, "Common/UI/Set UI window interactable", windowType, levelType, interactable)
};

struct SetUIScrollInteractableAction : ExtendedTutorialAction {
    std::string windowType, windowID, elementPath;
    bool horizontal = false, vertical = false;
    Ref<ScrollView> _scroll;

    void OnInit() override {
        ViewModelBehaviour* window = NeedWindow(windowType, windowID);
        Object* element = window ? FindElement(window->Owner(), elementPath, {}) : nullptr;
        if (element) _scroll = element->Get<ScrollView>();
    }
    void OnStart() override {
        if (_scroll) {
            _scroll->Horizontal = horizontal;
            _scroll->Vertical = vertical;
        }
        Finish();
    }
    ACTION(SetUIScrollInteractableAction, "Common/UI/Set UI scroll interactable", windowType, windowID, elementPath,
           horizontal, vertical)
};

// If the window or its disabler doesn't exist, the step never ends.
struct SetWindowCloseLockerAction : ExtendedTutorialAction {
    std::string windowType;
    bool isInteractable = false;

    void OnInit() override {
        ViewModelBehaviour* window = NeedWindow(windowType);
        if (!window) return;
        auto* disabler = window->Owner().GetBelow<WindowCloseButtonDisabler>(true);
        if (!disabler) return LogError("Can't find button disabler on window " + Colored(windowType, "yellow"), Place);
        disabler->SetInteractable(isInteractable);
        Finish();
    }
    ACTION(SetWindowCloseLockerAction, "UI/Set window close button locker state", windowType, isInteractable)
};

// Covers the whole screen with an invisible window, which takes all taps.
struct SetGameLockStateAction : TutorialAction {
    bool isActive = false;

    void OnStart() override {
        auto& windows = Get<IUiManager>();
        if (isActive) {
            windows.ShowInstanceAsync<UiInputBlocker>().Forget();
        } else {
            windows.InstanceOf<UiInputBlocker>().Close();
        }
        Finish();
    }
    ACTION(SetGameLockStateAction, "Camera/Set full lock", isActive)
};

}  // namespace game::tutorial
