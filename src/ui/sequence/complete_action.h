#pragma once

#include <functional>

#include "ui/windows/ui_window_base.h"

namespace game {

// Fills a queued window when it is shown.
class ICompleteAction {
public:
    virtual ~ICompleteAction() = default;
    virtual void OnComplete(UiWindowBase& window) = 0;

protected:
    static void ReportWrongWindow(const UiWindowBase& window, WindowType expected);
};

template <class T>
class CompleteAction final : public ICompleteAction {
public:
    explicit CompleteAction(std::function<void(T&)> onOpen) : _onOpen(std::move(onOpen)) {}

    void OnComplete(UiWindowBase& window) override {
        auto* typed = dynamic_cast<T*>(&window);
        if (!typed) return ReportWrongWindow(window, WindowType::Of<T>());
        if (_onOpen) _onOpen(*typed);
    }

private:
    std::function<void(T&)> _onOpen;
};

}  // namespace game
