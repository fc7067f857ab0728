#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "ui/windows/ui_window_base.h"

namespace game {

// Shows a window at once, without any queue. The task has ended when the call returns:
//
//     engine::Ref<ShopWindow> shop = co_await _uiManager.ShowInstanceAsync<ShopWindow>();
class IUiManager {
public:
    virtual ~IUiManager() = default;

    // The id selects a variant of the window, such as "Zoo".
    virtual engine::Task<engine::Ref<UiWindowBase>> ShowInstanceAsync(WindowType windowType,
                                                                      std::string windowId = {}) = 0;
    // Returns the same window without showing it, and creates it if necessary. Throws when no container knows it.
    virtual UiWindowBase& InstanceOf(WindowType windowType, std::string_view windowId = {}) = 0;

    template <class T>
    engine::Task<engine::Ref<T>> ShowInstanceAsync(std::string id = {}) {
        engine::Ref<UiWindowBase> window = co_await ShowInstanceAsync(WindowType::Of<T>(), id);
        co_return static_cast<T*>(window.Get());
    }
    template <class T>
    T& InstanceOf(std::string_view id = {}) {
        return static_cast<T&>(InstanceOf(WindowType::Of<T>(), id));
    }
};

}  // namespace game
