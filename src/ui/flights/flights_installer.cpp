/*
 * Registers what flights need in the container: their settings, the spline manager, the register
 * of targets and the services that send rewards, two of which are also bound to the interfaces
 * IUIAnimationsManager and IAddedResourcesUIManager.
 */
#include "ui/flights/flights_installer.h"

#include "engine/host/bind.h"
#include "ui/entity/added_resources/added_resources_ui_manager.h"
#include "ui/flights/flight_settings.h"
#include "ui/flights/flight_target.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/splines/ui_spline_manager.h"

namespace game {

using namespace engine;

void InstallFlights(Container& container) {
    BindSettings<FlightSettings>(container);
    BindInScene<UISplineManager>(container);
    container.Bind<FlightTargets>();
    container.Bind<UIAnimationsManager>().As<IUIAnimationsManager>();
    container.Bind<RewardAnimationHelper>();
    container.Bind<AddedResourcesUIManager>().As<IAddedResourcesUIManager>();
}

}  // namespace game
