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
    std::vector<engine::Vector2> MapBorders;  // four corners, in order, between which it may be dragged
    int MinLevel = 0;
    engine::Vector2 SingleRewardPosition;          // of the icon, when it holds one thing only
    std::vector<engine::Vector2> RewardPositions;  // else of each icon; further rewards get none
    RECORD(RewardObjectSettings, Template, ViewType, DefaultPosition, MapBorders, MinLevel, SingleRewardPosition,
           RewardPositions)
};

struct RewardObjectSystemSettings {
    std::vector<RewardObjectSettings> DefaultSettings;
    std::map<std::string, RewardObjectSettings> SettingsByMap;  // by the id of a map level, whatever the view type
    float DetectionRange = 0;
    float ReturnSpeed = 0;
    RECORD(RewardObjectSystemSettings, DefaultSettings, SettingsByMap, DetectionRange, ReturnSpeed)

    // The first entry stands in for a type without one; null when there is none at all.
    const RewardObjectSettings* GetSettingsByType(RewardViewType type) const {
        if (DefaultSettings.empty()) return nullptr;
        auto found = std::ranges::find(DefaultSettings, type, &RewardObjectSettings::ViewType);
        return found != DefaultSettings.end() ? &*found : &DefaultSettings.front();
    }
};

}  // namespace game
