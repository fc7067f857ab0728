#include "tutorial/running/abort_main_tutorial.h"

#include "engine/container/container.h"
#include "tutorial/running/lift_holds.h"
#include "tutorial/running/tutorial_service.h"

namespace game {

void AbortMainTutorial(engine::Container& services) {
    auto& tutorials = services.Resolve<TutorialService>();
    const TutorialInfo* main = tutorials.MainTutorial();
    if (!main) return;
    LiftHolds(services, *main);
    tutorials.ResetTutorial(main->ID);
}

}  // namespace game
