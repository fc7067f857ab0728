#include "ui/windows/ui_windows_service.h"

#include "engine/strings/format.h"
#include "map/levels/map_level_service.h"
#include "ui/windows/window_bindings.h"
#include "ui/windows/window_groups_settings.h"

namespace game {

using namespace engine;

UIWindowsService::UIWindowsService(IUiManager& manager, const WindowGroupsSettings& settings,
                                   Lazy<MapLevelService> mapLevels)
    : _manager(manager), _mapLevels(mapLevels) {
    for (const auto& group : settings.Groups) {
        if (group.WindowType) _typesWithVariants.push_back(WindowTypeOf(*group.WindowType));
    }
}

Task<Ref<UiWindowBase>> UIWindowsService::ShowInstanceAsync(WindowType windowType, std::string windowId) {
    if (windowId.empty() && std::ranges::count(_typesWithVariants, windowType))
        windowId = ToText(_mapLevels->GetLevelType());
    co_return co_await _manager.ShowInstanceAsync(windowType, windowId);
}

}  // namespace game
