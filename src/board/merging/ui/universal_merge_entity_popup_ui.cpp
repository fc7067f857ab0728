/*
 * Links the bubble shown for a tapped item to the window that explains it: a click on the bubble's
 * info button opens the window.
 */
#include "board/merging/ui/universal_merge_entity_popup_ui.h"

#include "board/merging/ui/universal_merge_windows.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/panels/small_panels.h"
#include "ui/sequence/ui_service.h"

namespace game {

void UniversalMergeEntityPopupUI::OnShow(const EntityPtr& entity) {
    ShowPanel<UniversalMergeEntityBubbleOnTapViewModel>(Services().Settings.UniversalMergeEntityBubbleOnTapViewModel)
        .InfoButtonClicked.Add(*this, [this, entity] { ShowInfo(entity); });
}

void UniversalMergeEntityPopupUI::ShowInfo(const EntityPtr& entity) {
    // The callback holds a checked reference to the popup, since the popup may be gone by the time
    // the window is set up. The window still gets its data then; only hiding is skipped.
    _ui.ShowWindow<UniversalMergeEntityInfoPopupViewModel>([self = engine::Ref(this), entity](auto& window) {
        window.Init(*entity->Config);
        if (self) self->Hide();
    });
}

}  // namespace game
