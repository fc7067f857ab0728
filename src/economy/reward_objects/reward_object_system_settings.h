#pragma once

#include <algorithm>
#include <map>
#include <string>
#include <vector>

#include "engine/scene/template.h"
#include "simulation/rewards/reward_view_type.h"

namespace game {

struct RewardObjectSettings {
    engine::TemplateRef Template;
    RewardViewType ViewType = RewardViewType::Default;
    engine::Vector2 DefaultPosition;
    std::vector<engine::Vector2> MapBorders;  // the four corners, in order, of the area in which it can be dragged
    int MinLevel = 0;
    engine::Vector2 SingleRewardPosition;  // the icon's place if there is only one reward
    // the icons' places if there are several; rewards without a place have no icon
    std::vector<engine::Vector2> RewardPositions;
    RECORD(RewardObjectSettings, Template, ViewType, DefaultPosition, MapBorders, MinLevel, SingleRewardPosition,
           RewardPositions)
};

struct RewardObjectSystemSettings {
    std::vector<RewardObjectSettings> DefaultSettings;
    std::map<std::string, RewardObjectSettings> SettingsByMap;  // by the map's id, for all view types
    float DetectionRange = 0;
    float ReturnSpeed = 0;
    RECORD(RewardObjectSystemSettings, DefaultSettings, SettingsByMap, DetectionRange, ReturnSpeed)

    // For a type without an entry it returns the first one; null when there are no entries.
    const RewardObjectSettings* GetSettingsByType(RewardViewType type) const {
        if (DefaultSettings.empty()) return nullptr;
        auto found = std::ranges::find(DefaultSettings, type, &RewardObjectSettings::ViewType);
        return found != DefaultSettings.end() ? &*found : &DefaultSettings.front();
    }
};

}  // namespace game
