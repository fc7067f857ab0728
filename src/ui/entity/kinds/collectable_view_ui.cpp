/*
 * Defines the components for collectables, which add bubble placements to EntityViewUI but no
 * behaviour.
 */
#include "ui/entity/kinds/collectable_view_ui.h"

#include "engine/scene/define_component.h"

DEFINE_RECORD(game::CollectableViewUI::BubblesData)
DEFINE_COMPONENT(game::CollectableViewUI)
DEFINE_COMPONENT(game::AutoCollectableViewUI)
DEFINE_COMPONENT(game::GoodsViewUI)
