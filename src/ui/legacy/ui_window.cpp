/*
 * Takes a window through its states: Init makes it Closed, PerformOpen leads over Opening to
 * Opened, and PerformClose over Closing back to Closed. Open and Close go through the root, which
 * checks the state before it calls the Perform methods. At each stage the window calls the
 * extensions that asked for that hook. An extension can delay a change by adding a blocker to
 * OpenBlockers or CloseBlockers in the hook before it.
 */
#include "ui/legacy/ui_window.h"

#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/tasks/wait.h"
#include "ui/legacy/ui_root.h"
#include "ui/legacy/window_extension.h"
#include "ui/view_models/view_model_behaviour.h"

DEFINE_COMPONENT(game::UIWindow)

namespace game {

using namespace engine;

namespace {

constexpr double kBlockerPollSeconds = 0.017;

// Takes a Ref and a pointer to the member, not a reference to the list, so it can check after each
// wait whether the window still exists.
Task<> WhileBlocked(Ref<UIWindow> window, std::vector<const IWindowBlocker*> UIWindow::* blockers) {
    while (window && !((*window).*blockers).empty()) co_await RealSeconds(kBlockerPollSeconds);
    // The exception ends PerformOpen or PerformClose before they touch the members of a destroyed
    // window.
    if (!window) throw TaskCancelled();
}

}  // namespace

void UIWindow::Init(UIRoot& root) {
    Root = root;
    OpenBlockers.clear();
    CloseBlockers.clear();
    CurrentState = WindowState::Closed;
    for (size_t i = 0; i < extensions.size(); ++i) {
        if (!extensions[i])
            throw std::logic_error(Format("Extension not set on window {0} at index {1}", Owner().Name, i));
        extensions[i]->Init(*this);
    }
    // By now each extension has its ParentWindow, but the views aren't initialized yet.
    CallExtensions(ExtensionUsageMethod::BeforeInit, &WindowExtension::OnBeforeInit);
    for (size_t i = 0; i < views.size(); ++i) ViewAt(i).Init(this);
}

Task<> UIWindow::Open(WindowOpenMethod openMethod) { return Root->OpenWindow(this, openMethod); }

Task<> UIWindow::Close() { return Root->CloseWindow(*this); }

Task<> UIWindow::PerformOpen() {
    // The hooks run before the wait, as this is where PopupExtension adds its blocker.
    CallExtensions(ExtensionUsageMethod::BeforeOpen, &WindowExtension::OnBeforeWindowOpened);
    CurrentState = WindowState::Opening;
    co_await WhileBlocked(this, &UIWindow::OpenBlockers);
    // Activated only after the wait, so a popup in the queue doesn't show up early.
    Owner().SetActive(true);
    for (size_t i = 0; i < views.size(); ++i) ViewAt(i).Open();
    CurrentState = WindowState::Opened;
    CallExtensions(ExtensionUsageMethod::AfterOpen, &WindowExtension::OnAfterWindowOpened);
    Opened();
    Root->NotifyWindowOpened(*this);
}

Task<> UIWindow::PerformClose() {
    CallExtensions(ExtensionUsageMethod::BeforeClose, &WindowExtension::OnBeforeWindowClosed);
    CurrentState = WindowState::Closing;
    co_await WhileBlocked(this, &UIWindow::CloseBlockers);
    for (size_t i = 0; i < views.size(); ++i) ViewAt(i).Close();
    // Set before the root is told, because popups of the same group check for Closed when they
    // want to open.
    CurrentState = WindowState::Closed;
    // The object stays active until the blockers are gone, which gives a closing animation its
    // time.
    Owner().SetActive(false);
    CallExtensions(ExtensionUsageMethod::AfterClose, &WindowExtension::OnAfterWindowClosed);
    Closed();
    Root->NotifyWindowClosed(*this);
}

void UIWindow::CallExtensions(ExtensionUsageMethod usage, void (WindowExtension::*hook)()) {
    for (const Ref<WindowExtension>& extension : extensions) {
        // Init throws for an empty entry, so a null here is an extension that was lost later.
        if (extension && extension->Uses(usage)) ((*extension).*hook)();
    }
}

ViewModelBehaviour& UIWindow::ViewAt(size_t index) const {
    if (!views[index]) throw std::logic_error(Format("View not set on window {0} at index {1}", Owner().Name, index));
    return *views[index];
}

}  // namespace game
