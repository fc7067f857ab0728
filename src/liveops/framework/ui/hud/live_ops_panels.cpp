#include "liveops/framework/ui/hud/live_ops_panels.h"

#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "liveops/framework/ui/hud/live_ops_panel_view_model.h"
#include "map/levels/map_level_service.h"

DEFINE_COMPONENT(game::LiveOpsPanels)

namespace game {

LiveOpsPanelViewModel& LiveOpsPanels::GetLiveOpsPanel() const {
    MapLevelType type = _mapLevels->GetLevelType();
    switch (type) {
        case MapLevelType::Main:
        case MapLevelType::Zoo: return *LiveOpsPanel;
        case MapLevelType::LiveOpsIsland: return *IslandsLiveOpsPanel;
    }
    throw std::out_of_range(engine::Format("a map level of the type {0} has no live-ops panel", type));
}

}  // namespace game
