#include "ui/windows/ui_windows_service.h"

#include "engine/container/scene_container.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "map/levels/map_level_service.h"
#include "ui/windows/animated_window_base.h"
#include "ui/windows/window_bindings.h"
#include "ui/windows/window_groups_settings.h"

namespace game {

using namespace engine;

UIWindowsService::UIWindowsService(IUiManager& manager, const WindowGroupsSettings& settings,
                                   Lazy<MapLevelService> mapLevels)
    : _manager(manager), _mapLevels(mapLevels) {
    for (const auto& group : settings.Groups) {
        if (group.WindowType) _typesWithVariants.push_back(WindowTypeOf(group.WindowType));
    }
}

Task<Ref<UiWindowBase>> UIWindowsService::ShowInstanceAsync(WindowType windowType, std::string windowId) {
    if (windowId.empty()) windowId = VariantOf(windowType);
    co_return co_await _manager.ShowInstanceAsync(windowType, windowId);
}

bool UIWindowsService::IsClosing(WindowType windowType) {
    auto* bound = SceneContainer::Find<BoundWindow>(windowType.BindingId(VariantOf(windowType)));
    auto* window = bound ? dynamic_cast<AnimatedWindowBase*>(bound->Window.Get()) : nullptr;
    return window && window->IsClosing && window->Owner().IsActive();
}

std::string UIWindowsService::VariantOf(WindowType windowType) const {
    return std::ranges::count(_typesWithVariants, windowType) ? ToText(_mapLevels->GetLevelType()) : "";
}

}  // namespace game
