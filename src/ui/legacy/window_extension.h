#pragma once

#include "ui/legacy/ui_window.h"

namespace game {

// Flags for the functions of an extension that its window shall call.
enum class ExtensionUsageMethod {
    BeforeInit = 1,
    AfterInit = 2,
    BeforeOpen = 4,
    AfterOpen = 8,
    BeforeClose = 16,
    AfterClose = 32,
};
ENUM_NAMES(ExtensionUsageMethod, BeforeInit, AfterInit, BeforeOpen, AfterOpen, BeforeClose, AfterClose)

// Extends what a legacy window does.
class WindowExtension : public engine::Component {
public:
    engine::Ref<UIWindow> ParentWindow;

    WindowExtension() = default;
    // "usages" applies unless the template names others.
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
