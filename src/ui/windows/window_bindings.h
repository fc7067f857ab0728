#pragma once

#include <string_view>
#include <vector>

#include "engine/container/binding.h"
#include "engine/scene/template.h"
#include "ui/windows/ui_window_base.h"

namespace game {

// The templates of windows without variants. Each feature has a list of its own in content/settings/WindowList/.
struct WindowList {
    std::vector<engine::TemplateRef> Windows;
    RECORD(WindowList, Windows)
};

// How a container holds a window. The window's object stands under the manager, which outlives the scenes; this ends it
// together with the services that it was given.
struct BoundWindow {
    explicit BoundWindow(UiWindowBase& window) : Window(window) {}
    BoundWindow(const BoundWindow&) = delete;
    ~BoundWindow() {
        if (Window) Window->Dispose();
    }

    engine::Ref<UiWindowBase> Window;
};

// The class of the window on a template's root, without loading the template: every start asks this of every window.
// Throws a TemplateError when there is none.
WindowType WindowTypeOf(const engine::TemplateRef& source);

// One hidden copy of the template under the window manager, made on the first request.
engine::BindingOf<BoundWindow> BindWindow(engine::Container& container, const engine::TemplateRef& source,
                                          std::string_view windowId = {});
// The variants of WindowGroupsSettings, which it binds too, made when the container starts; then the WindowList.
void BindWindows(engine::Container& container);

}  // namespace game
