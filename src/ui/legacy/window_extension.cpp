/*
 * Keeps the hooks an extension wants as bits of one number. AfterOpen and BeforeClose give 8 | 16
 * = 24, so Uses(BeforeOpen) tests 24 & 4 and returns false.
 */
#include "ui/legacy/window_extension.h"

#include "engine/scene/define_component.h"

DEFINE_RECORD(game::WindowExtension)

namespace game {

WindowExtension::WindowExtension(std::initializer_list<game::ExtensionUsageMethod> usages) {
    int flags = 0;
    for (auto usage : usages) flags |= static_cast<int>(usage);
    _extensionUsageMethod = static_cast<game::ExtensionUsageMethod>(flags);
}

bool WindowExtension::Uses(game::ExtensionUsageMethod usage) const {
    return (static_cast<int>(_extensionUsageMethod) & static_cast<int>(usage)) != 0;
}

}  // namespace game
