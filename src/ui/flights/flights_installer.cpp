#include "ui/flights/flights_installer.h"

#include "engine/container/container.h"
#include "ui/entity/i_added_resources_ui_manager.h"
#include "ui/hud/i_ui_animations_manager.h"

namespace game {

void InstallFlights(engine::Container& container) {
    container.Bind<NoRewardFlights>().As<IUIAnimationsManager>();
    container.Bind<NoAddedResourceBubbles>().As<IAddedResourcesUIManager>();
}

}  // namespace game
