/*
 * Sets up a fixed list of windows, then opens and closes them while it keeps the open ones in a
 * stack. Init has to run first, by autoInit or by a call, because windows are Missing until then
 * and OpenWindow refuses them. OpenWindow and CloseWindow check the state and update the stack,
 * and the window's PerformOpen and PerformClose do the rest. The window reports back through the
 * Notify methods, which raise the events that root extensions can listen to.
 */
#include "ui/legacy/ui_root.h"

#include <ranges>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "ui/legacy/window_extension.h"

DEFINE_RECORD(game::RootExtension)
DEFINE_COMPONENT(game::UIRoot)

namespace game {

using namespace engine;

void RootExtension::Init(UIRoot& root) {
    Root = root;
    OnInit();
}

void UIRoot::OnCreated() {
    for (const Ref<UIWindow>& window : windows) {
        if (window && disableWindowsOnAwake) window->Owner().SetActive(false);
    }
    // The default windows are left to OnStarted.
    if (autoInit) Init(false);
}

void UIRoot::OnStarted() {
    // If the windows weren't disabled in OnCreated, none is opened here.
    if (autoInit && _isInitialized && disableWindowsOnAwake) OpenDefaultWindows();
}

void UIRoot::Init(bool openDefaultWindows) {
    if (_isInitialized) return LogError("UI already initialized.", Owner().Name);
    for (size_t i = 0; i < windows.size(); ++i) {
        if (!windows[i]) throw std::invalid_argument(Format("Window missing at index {0}", i));
        const std::string& name = windows[i]->Owner().Name;
        // GetWindow finds windows by this name, so it must be unique. emplace keeps the first
        // entry and returns false for a second.
        if (!_windowMap.emplace(name, windows[i]).second) throw std::invalid_argument("Two windows are named " + name);
    }
    // Root extensions come before the windows, so their event handlers are in place before a
    // default window opens.
    for (const Ref<RootExtension>& extension : rootExtensions) extension->Init(*this);
    _isInitialized = true;
    InitWindows();
    if (openDefaultWindows) OpenDefaultWindows();
}

void UIRoot::InitWindows() {
    for (const Ref<UIWindow>& window : windows) {
        std::ranges::copy(window->Extensions(), std::back_inserter(_windowExtensions));
        window->Init(*this);
    }
    // This needs a loop of its own: a hook such as PopupExtension's searches the extensions of all
    // windows, and those are complete only after the first loop.
    for (const Ref<UIWindow>& window : windows)
        window->CallExtensions(ExtensionUsageMethod::AfterInit, &WindowExtension::OnAfterInit);
}

void UIRoot::OpenDefaultWindows() {
    for (const Ref<UIWindow>& window : windows) {
        if (window->OpenByDefault()) OpenWindow(window.Get(), WindowOpenMethod::OpenOnTop).Forget();
    }
}

UIWindow& UIRoot::GetWindow(const std::string& windowName) const {
    auto found = _windowMap.find(windowName);
    if (found == _windowMap.end()) throw std::invalid_argument("Can't find window: " + windowName);
    return *found->second;
}

Task<> UIRoot::OpenWindow(const std::string& windowName, WindowOpenMethod openMethod) {
    return OpenWindow(&GetWindow(windowName), openMethod);
}

Task<> UIRoot::OpenWindow(UIWindow* window, WindowOpenMethod openMethod) {
    if (!window || window->CurrentState == WindowState::Missing) {
        LogError(window ? "Can't open window. It wasn't initialized" : "Can't open window. It's null");
        return DoneTask();
    }
    // Here the window is opening, open or closing. It stays as it is, and the caller gets a
    // finished task.
    if (!CanOpen(window->CurrentState)) return DoneTask();
    switch (openMethod) {
        case WindowOpenMethod::OpenOnTop: break;
        case WindowOpenMethod::ClosePrevious: CloseTop(); break;
        case WindowOpenMethod::CloseAll:
            // The count is taken once, because each CloseTop shortens the list.
            for (size_t count = _currentOpenedWindows.size(); count > 0; --count) CloseTop();
            break;
        default: throw std::out_of_range("openMethod is no WindowOpenMethod");
    }
    // The window is added after the others were closed, or CloseTop would take it for the top. It
    // is in the stack even while blockers still delay its opening.
    _currentOpenedWindows.push_back(window);
    return window->PerformOpen();
}

void UIRoot::CloseTop() {
    if (_currentOpenedWindows.empty()) return;
    Ref<UIWindow> top = _currentOpenedWindows.back();
    // The entry goes even if its window no longer exists, so CloseAll in OpenWindow gets through
    // the whole stack.
    _currentOpenedWindows.pop_back();
    // Nobody waits for this close, so the next window can open while this one is still closing.
    if (top) top->PerformClose().Forget();
}

Task<> UIRoot::CloseWindow(UIWindow& window) {
    const std::string& name = window.Owner().Name;
    if (window.CurrentState == WindowState::Missing) {
        LogError("Can't close window " + name + ". It wasn't initialized");
        return DoneTask();
    }
    // This is only a warning. A window that was opened past the root, with PerformOpen, is still
    // closed below.
    if (std::ranges::count(_currentOpenedWindows, &window, &Ref<UIWindow>::Get) == 0)
        LogWarning("Can't properly close window " + name + ". It's not registered opened", name);
    if (!CanClose(window.CurrentState)) return DoneTask();
    std::erase(_currentOpenedWindows, &window);
    return window.PerformClose();
}

void UIRoot::CloseAll() {
    // CloseWindow erases from the member list, so the loop needs a copy. It goes from the top
    // window down.
    const auto open = _currentOpenedWindows;
    for (const Ref<UIWindow>& window : open | std::views::reverse) {
        if (window) CloseWindow(*window).Forget();
    }
}

}  // namespace game
