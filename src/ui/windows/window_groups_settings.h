#pragma once

#include <vector>

#include "engine/scene/template.h"
#include "save/config/map_level_type.h"

namespace game {

// The windows that have a variant for each kind of map. Each feature has its own file in
// content/settings/WindowGroupsSettings/.
struct WindowGroupsSettings {
    struct WindowData {
        MapLevelType Map = MapLevelType::Main;
        engine::TemplateRef Window;
        RECORD(WindowData, Map, Window)
    };
    struct WindowsGroup {
        engine::TemplateRef WindowType;  // any template of the window's class
        std::vector<WindowData> Windows;
        RECORD(WindowsGroup, WindowType, Windows)
    };

    std::vector<WindowsGroup> Groups;
    RECORD(WindowGroupsSettings, Groups)
};

}  // namespace game
