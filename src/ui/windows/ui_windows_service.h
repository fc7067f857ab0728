#pragma once

#include <vector>

#include "engine/container/injected.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

class MapLevelService;
struct WindowGroupsSettings;

// Shows a window at once. Without an id, a class with variants opens as the variant for the map that the player is on.
class UIWindowsService {
public:
    UIWindowsService(IUiManager& manager, const WindowGroupsSettings& settings,
                     engine::Lazy<MapLevelService> mapLevels);

    engine::Task<engine::Ref<UiWindowBase>> ShowInstanceAsync(WindowType windowType, std::string windowId = {});

    // Whether the window is playing its closing animation.
    bool IsClosing(WindowType windowType);

    template <class T>
    engine::Task<engine::Ref<T>> ShowInstanceAsync(std::string windowId = {}) {
        engine::Ref<UiWindowBase> window = co_await ShowInstanceAsync(WindowType::Of<T>(), windowId);
        co_return dynamic_cast<T*>(window.Get());
    }

private:
    std::string VariantOf(WindowType windowType) const;

    IUiManager& _manager;
    engine::Lazy<MapLevelService> _mapLevels;
    std::vector<WindowType> _typesWithVariants;
};

}  // namespace game
