/*
 * Shows the icon of what is ready, reports taps, and switches the background by whether the map
 * has an empty cell. Construct must come before Init, which ends with a first UpdateState.
 */
#include "ui/entity/bubbles/resource_source_bubble_ready_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/ui/widgets/image.h"
#include "map/i_entity_map.h"
#include "save/config/i_config_manager.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::ResourceSourceBubbleReadyViewModel)

using namespace engine;

namespace game {

void ResourceSourceBubbleReadyViewModel::Construct(IConfigManager& configs, IEntityMap& map) {
    _configs = &configs;
    _map = &map;
}

void ResourceSourceBubbleReadyViewModel::Init(const std::string& entityId, std::function<void()> onClick) {
    EntityID = entityId;
    BubbleClicked.Set(std::move(onClick));
    UpdateState(entityId);
}

void ResourceSourceBubbleReadyViewModel::UpdateState(std::string_view entityId) {
    if (!entityId.empty()) ResourceIcon = IconPathOf(*_configs, entityId);
    // A single empty cell is enough. This runs even when the id is empty, so a call can refresh
    // the room alone.
    ShowRoom(_map->GetEmptyCellCount() > 0);
}

void ResourceSourceBubbleReadyViewModel::ShowRoom(bool hasRoom) {
    CanDropResources = hasRoom;
    // With room, an empty reference replaces the pale material that an earlier call may have set.
    _backgroundImage->Material = CanDropResources ? MaterialRef() : _notEnoughSpaceMaterial;
}

}  // namespace game
