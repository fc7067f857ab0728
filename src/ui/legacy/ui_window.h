#pragma once

#include <typeinfo>
#include <vector>

#include "engine/events/event.h"
#include "engine/scene/component.h"
#include "engine/tasks/task.h"
#include "ui/legacy/window_state.h"

namespace game {

class UIRoot;
class ViewModelBehaviour;
class WindowExtension;
enum class ExtensionUsageMethod;

enum class WindowOpenMethod { CloseAll, ClosePrevious, OpenOnTop };
ENUM_NAMES(WindowOpenMethod, CloseAll, ClosePrevious, OpenOnTop)

// While it is in the window's list, the window doesn't finish opening or closing.
class IWindowBlocker {
protected:
    ~IWindowBlocker() = default;
};

// Only those of exactly the class T, in their order.
template <class T, class Base>
std::vector<T*> AllOfClass(const std::vector<engine::Ref<Base>>& list) {
    std::vector<T*> found;
    for (const engine::Ref<Base>& entry : list) {
        if (Base* base = entry.Get(); base && typeid(*base) == typeid(T)) found.push_back(static_cast<T*>(base));
    }
    return found;
}

template <class T, class Base>
T* FirstOfClass(const std::vector<engine::Ref<Base>>& list) {
    std::vector<T*> found = AllOfClass<T>(list);
    return found.empty() ? nullptr : found.front();
}

// A window of a UIRoot. The game's own windows aren't of this class: see ui/windows.
class UIWindow final : public engine::Component {
public:
    engine::Event<> Opened, Closed;
    engine::Ref<UIRoot> Root;
    WindowState CurrentState = WindowState::Missing;
    std::vector<const IWindowBlocker*> OpenBlockers, CloseBlockers;

    bool OpenByDefault() const { return openByDefault; }
    const std::vector<engine::Ref<ViewModelBehaviour>>& Views() const { return views; }
    const std::vector<engine::Ref<WindowExtension>>& Extensions() const { return extensions; }

    template <class T>
    T* GetView() const {
        return FirstOfClass<T>(views);
    }
    template <class T>
    T* GetExtension() const {
        return FirstOfClass<T>(extensions);
    }
    template <class T>
    std::vector<T*> GetExtensions() const {
        return AllOfClass<T>(extensions);
    }

    void Init(UIRoot& root);
    // Opens it through the root.
    engine::Task<> Open(WindowOpenMethod openMethod);
    engine::Task<> Close();
    // These ignore the window's state, and don't change the root's stack.
    engine::Task<> PerformOpen();
    engine::Task<> PerformClose();
    void CallExtensions(ExtensionUsageMethod usage, void (WindowExtension::*hook)());

    RECORD_FROM(engine::Component, UIWindow, openByDefault, views, extensions)

private:
    ViewModelBehaviour& ViewAt(size_t index) const;

    bool openByDefault = false;
    std::vector<engine::Ref<ViewModelBehaviour>> views;
    std::vector<engine::Ref<WindowExtension>> extensions;
};

}  // namespace game
