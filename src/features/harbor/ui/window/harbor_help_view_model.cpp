/*
 * Opens the harbor help window and turns it to the wanted page, or does nothing more if no window
 * comes back.
 */
#include "features/harbor/ui/window/harbor_help_view_model.h"

#include "engine/scene/define_component.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::HarborHelpViewModel)

namespace game {

using namespace engine;

Task<> OpenHarborHelp(IUiManager& windows, HarborPanels panel) {
    Ref<HarborHelpViewModel> help = co_await windows.ShowInstanceAsync<HarborHelpViewModel>();
    if (help) help->SetPanel(panel);
}

}  // namespace game
