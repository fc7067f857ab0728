/*
 * Fills the grid of a tab with one tile per group, in the order of the given span. The id stored
 * in each tile comes back through OnSlotSelected when the tile is tapped, and OnSelected hands it
 * to the tab.
 */
#include "features/buildings/decorating/ui/window/decoration_groups_view_model.h"

#include "engine/scene/define_component.h"
#include "features/buildings/decorating/decorating_ui_service.h"
#include "features/buildings/decorating/decoration.h"
#include "features/buildings/i_decorating_service.h"

DEFINE_COMPONENT(game::DecorationGroupsViewModel)

namespace game {

using namespace engine;

void DecorationGroupsViewModel::UpdateUI(std::span<const DecorationGroup* const> groups) {
    ShowSlots(groups.size());
    for (size_t i = 0; i < groups.size(); ++i) {
        const DecorationGroup& group = *groups[i];
        DecorationChooseViewModel& item = *Items()[i];
        item.CurrentId = group.Id;
        item.IconPath = _decorating->GetActiveOrDefaultDecoration(group.Id).Config->GroupIconPath;
        item.IsBrandNew = DecoratingUIService::IsBrandNew(group);
        // A brand new group gets only the stronger mark, so the two flags are never both true.
        item.IsNew = !item.IsBrandNew && DecoratingUIService::HasNewDecoration(group);
        item.SetIsOpened(DecoratingUIService::IsGroupOpen(group));
    }
}

}  // namespace game
