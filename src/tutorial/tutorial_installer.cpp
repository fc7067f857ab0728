#include "tutorial/tutorial_installer.h"

#include "engine/container/container.h"
#include "tutorial/i_dialogue_popup.h"
#include "tutorial/i_tutorial_helper.h"
#include "tutorial/i_tutorial_service.h"

namespace game {

void InstallTutorial(engine::Container& container) {
    container.Bind<NoDialoguePopup>().As<IDialoguePopup>();
    container.Bind<NoTutorialHelper>().As<ITutorialHelper>();
    container.Bind<NoTutorial>().As<ITutorialService>();
}

}  // namespace game
