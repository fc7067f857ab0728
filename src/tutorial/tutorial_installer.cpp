/*
 * Registers the tutorial types in the container, so that the rest of the game can reach them by
 * class or by interface. The helper and the mask are bound in the scene, the services and their
 * data directly, and the initializer and the per-frame systems through their own bind functions.
 */
#include "tutorial/tutorial_installer.h"

#include "engine/container/container.h"
#include "engine/host/bind.h"
#include "simulation/systems/bind_system.h"
#include "startup/bind_init_service.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/helper/tutorial_mask.h"
#include "tutorial/running/lesson_history.h"
#include "tutorial/running/lesson_reminder_system.h"
#include "tutorial/running/player_attention_system.h"
#include "tutorial/running/tutorial_catalogue.h"
#include "tutorial/running/tutorial_initializer.h"
#include "tutorial/running/tutorial_provider_service.h"
#include "tutorial/running/tutorial_systems.h"
#include "tutorial/running/tutorial_trigger_listener.h"

namespace game {

using namespace engine;

void InstallTutorial(Container& container) {
    BindInScene<TutorialHelper>(container).As<ITutorialHelper>();
    BindInScene<TutorialMask>(container);
    container.Bind<StageData>();

    container.Bind<TutorialCatalogue>();
    // Code that only starts tutorials or asks about them can depend on one of the three interfaces
    // instead of the class.
    container.Bind<TutorialService>().As<ITutorialService, ITutorialController, ITutorialProcessor>();
    container.Bind<LessonHistory>();
    container.Bind<TutorialFindService>().As<ITutorialFindService>();
    // Binding it doesn't make it listen; it reacts to events only after its Initialize has been
    // called.
    container.Bind<TutorialTriggerListener>();
    container.Bind<TutorialProviderService>().As<IStartedWithLiveOps>();
    BindInitService<TutorialInitializer>(container);
    BindSystem<PlayerAttentionSystem>(container);
    BindSystem<TutorialSystem>(container);
    BindSystem<TutorialFindSystem>(container);
    BindSystem<LessonReminderSystem>(container);
}

}  // namespace game
