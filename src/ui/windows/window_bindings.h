#pragma once

#include <string_view>
#include <vector>

#include "engine/container/binding.h"
#include "engine/scene/template.h"
#include "ui/windows/ui_window_base.h"

namespace game {

// The templates of all windows without variants. Each feature has its own list in content/settings/WindowList/.
struct WindowList {
    std::vector<engine::TemplateRef> Windows;
    RECORD(WindowList, Windows)
};

// What a container holds for a window. The window's object belongs to the manager, which exists longer than the scenes.
// So this destroys the window together with the container and the services that the window uses.
struct BoundWindow {
    explicit BoundWindow(UiWindowBase& window) : Window(window) {}
    BoundWindow(const BoundWindow&) = delete;
    ~BoundWindow() {
        if (Window) Window->Dispose();
    }

    engine::Ref<UiWindowBase> Window;
};

// The class of the window on a template's root. It doesn't load the template, because every start of the game asks this
// for every window. Throws a TemplateError when there is no window.
WindowType WindowTypeOf(const engine::TemplateRef& source);

// The container creates one hidden copy of the template below the window manager, when it is first requested.
engine::BindingOf<BoundWindow> BindWindow(engine::Container& container, const engine::TemplateRef& source,
                                          std::string_view windowId = {});
// Binds the window variants of WindowGroupsSettings, and the settings themselves; these windows are created when the
// container starts. Then it binds those of the WindowList.
void BindWindows(engine::Container& container);

}  // namespace game
