/*
 * Fills the copy that is dragged and moves it with the pointer, remembering the item it was taken
 * from.
 */
#include "features/manufacturing/ui/goods/draggable_item_view_model.h"

#include "engine/scene/define_component.h"
#include "features/manufacturing/ui/goods/available_item_view_model.h"
#include "save/config/entities/item_configs.h"

DEFINE_COMPONENT(game::DraggableItemViewModel)
DEFINE_COMPONENT(game::SlotsDropPanelView)

namespace game {

using namespace engine;

void DraggableItemViewModel::Init(const GoodsConfig& goods, AvailableItemViewModel& source) {
    Config = &goods;
    SourceItem = source;
    Icon = goods.StickerIconPath;
}

void DraggableItemViewModel::Drag(const PointerEvent& pointer) {
    // The world position is converted into the parent's space, as a local position is set. Without
    // pointer.Top the copy stays where it was.
    if (pointer.Top) Owner().SetLocalPosition(Vector3(Owner().Parent()->FromWorld(pointer.WorldPosition.XY())));
}

}  // namespace game
