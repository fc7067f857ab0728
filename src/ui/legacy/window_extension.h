#pragma once

#include "ui/legacy/ui_window.h"

namespace game {

// Flags: the hooks of an extension that its window calls.
enum class ExtensionUsageMethod {
    BeforeInit = 1,
    AfterInit = 2,
    BeforeOpen = 4,
    AfterOpen = 8,
    BeforeClose = 16,
    AfterClose = 32,
};
ENUM_NAMES(ExtensionUsageMethod, BeforeInit, AfterInit, BeforeOpen, AfterOpen, BeforeClose, AfterClose)

// Adds to the life of a legacy window.
class WindowExtension : public engine::Component {
public:
    engine::Ref<UIWindow> ParentWindow;

    WindowExtension() = default;
    // With the hooks that it uses unless its template names others.
    explicit WindowExtension(std::initializer_list<game::ExtensionUsageMethod> usages);

    void Init(UIWindow& window) { ParentWindow = window; }
    game::ExtensionUsageMethod ExtensionUsageMethod() const { return _extensionUsageMethod; }

    bool Uses(game::ExtensionUsageMethod usage) const;

    virtual void OnBeforeInit() {}
    virtual void OnAfterInit() {}
    virtual void OnBeforeWindowOpened() {}
    virtual void OnAfterWindowOpened() {}
    virtual void OnBeforeWindowClosed() {}
    virtual void OnAfterWindowClosed() {}

    RECORD_FROM(engine::Component, WindowExtension, _extensionUsageMethod)

private:
    game::ExtensionUsageMethod _extensionUsageMethod{};
};

}  // namespace game
