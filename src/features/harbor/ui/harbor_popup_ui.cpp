#include "features/harbor/ui/harbor_popup_ui.h"

#include "features/harbor/ui/window/harbor_view_model.h"
#include "save/config/entities/building_configs.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

void OpenHarborPopup(UIService& ui) {
    ui.ShowWindow<HarborViewModel>([](HarborViewModel& window) { window.UpdateData(); });
}

void HarborPopupUI::OnShow(const EntityPtr& entity) {
    if (entity->Get<HarborComponent>().IsOpened) {
        OpenHarborPopup(_ui);
    } else {
        _toasts.ShowHarborLockedBubble(entity->ConfigAs<HarborConfig>().RequiredHouse);
    }
    // The harbor has no panel of its own, and its bubble must show again when the window closes.
    Hide();
}

}  // namespace game
