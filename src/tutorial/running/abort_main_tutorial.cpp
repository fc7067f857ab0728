#include "tutorial/running/abort_main_tutorial.h"

#include "engine/container/container.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/running/tutorial_service.h"

namespace game {

using namespace engine;

void AbortMainTutorial(Container& services) {
    auto& tutorials = services.Resolve<TutorialService>();
    const TutorialInfo* main = tutorials.MainTutorial();
    if (!main) return;
    for (const char* kind : {"HideDialogAction", "DisableCustomHighlightUIElementAction", "HideMarkersFromSourceAction",
                             "HideEntityViewAction", "HideMapBlockersAction", "UnlockInputAction"}) {
        std::shared_ptr<TutorialAction> action = FindActionKind(kind)->Make();
        action->Init(services, tutorials, services.Resolve<TutorialHelper>(), *main);
        action->Start();
    }
    tutorials.ResetTutorial(main->ID);
}

}  // namespace game
