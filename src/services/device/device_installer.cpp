/*
 * Registers the settings, link, identity and SDK objects in the container. The plain bindings only
 * make a type available. Those made through BindStarted are created eagerly, and their Start runs
 * as soon as they exist.
 */
#include "services/device/device_installer.h"

#include "engine/container/binding.h"
#include "engine/container/container.h"
#include "engine/host/bind.h"
#include "engine/records/define.h"
#include "services/analytics/i_online_status.h"
#include "services/analytics/sdks/sdk_starters.h"
#include "services/analytics/sdks/static_analytics_storage.h"
#include "services/device/application_identity.h"
#include "services/device/links.h"
#include "services/device/online_status_service.h"
#include "services/device/sdk_settings.h"

DEFINE_RECORD(game::SdkSettings)

namespace game {

using namespace engine;

namespace {

// These start independently of each other. In a frame, they run in this order.
template <class T>
BindingOf<T> BindStarted(Container& container) {
    BindingOf<T> binding = container.Bind<T>();
    // The task is forgotten, so creating the service doesn't wait for Start to end. T needs a
    // Start without arguments that returns a task.
    binding.Eager().OnCreated([](T& service) { service.Start().Forget(); });
    return binding;
}

}  // namespace

void InstallDevice(Container& container) {
    BindSettings<SdkSettings>(container);
    BindSettings<LinkSettings>(container);
    container.Bind<Links>();
    container.Bind<ApplicationIdentity>();
    container.Bind<SocialSdkService>();
    container.Bind<StaticStorage>();

    BindStarted<AppIdentifierStarter>(container);
    BindStarted<EventAnalyticsStarter>(container);
    BindStarted<AppAnalyticsInitializer>(container);
    BindStarted<SdkRoot>(container);
    // BindStarted returns the binding so that an interface can still be added to it, as here.
    BindStarted<OnlineStatusService>(container).As<IOnlineStatus>();
}

}  // namespace game
