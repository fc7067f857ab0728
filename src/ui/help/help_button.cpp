/*
 * Listens to the button from the start of the component; a click opens the help window with Page
 * and Speaker as they are at that moment.
 */
#include "ui/help/help_button.h"

#include "engine/scene/define_component.h"
#include "engine/ui/widgets/button.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::HelpButton)

namespace game {

void HelpButton::OnStarted() {
    Owner().Get<engine::Button>()->Clicked.Add(*this, [this] {
        engine::Ref<TutorialHelpViewModel> help = _windows->ShowInstanceAsync<TutorialHelpViewModel>().Result();
        help->ShowClosable(Page, Speaker);
    });
}

}  // namespace game
