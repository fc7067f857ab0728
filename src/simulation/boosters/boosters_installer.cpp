/*
 * Registers the booster services under the interfaces by which other classes take them in their
 * constructors, then connects the popup for booster entities and the handlers of the two booster
 * commands.
 */
#include "simulation/boosters/boosters_installer.h"

#include "framework/commands/bind_handler.h"
#include "simulation/boosters/booster_animation_helper.h"
#include "simulation/boosters/booster_commands.h"
#include "simulation/boosters/booster_factory.h"
#include "simulation/boosters/booster_service.h"
#include "simulation/boosters/entity_booster_service.h"
#include "simulation/boosters/ui/booster_popup_ui.h"
#include "simulation/boosters/ui/booster_windows.h"
#include "ui/entity/popups/bind_popup.h"

namespace game {

void InstallBoosters(engine::Container& container) {
    // The factory's constructor takes the container itself, so a function is given that builds it.
    container.Bind<BoosterFactory>(
        [](engine::Container& services) { return std::make_unique<BoosterFactory>(services); });
    container.Bind<BoosterService>().As<IBoosterService>();
    container.Bind<EntityBoosterService>().As<IEntityBoosterService>();
    container.Bind<BoosterWindows>().As<IBoosterWindows>();
    // Bound under its own class, because the services take it as
    // engine::Lazy<BoosterAnimationHelper> and not through an interface.
    container.Bind<BoosterAnimationHelper>();
    BindPopup<BoosterPopupUI>(container, {EntityType::Booster});
    BindHandler<UseGeneralBoosterCommandHandler>(container);
    BindHandler<UseEntityBoosterCommandHandler>(container);
}

}  // namespace game
