#include "services/device/device_installer.h"

#include "engine/container/container.h"
#include "engine/host/bind.h"
#include "engine/records/define.h"
#include "services/analytics/i_online_status.h"
#include "services/device/application_identity.h"
#include "services/device/sdk_settings.h"

DEFINE_RECORD(game::SdkSettings)

namespace game {

using namespace engine;

void InstallDevice(Container& container) {
    BindSettings<SdkSettings>(container);
    container.Bind<ApplicationIdentity>();
    container.Bind<AppIdentifierStarter>().Eager().OnCreated(
        [](AppIdentifierStarter& starter) { starter.Start().Forget(); });
    container.Bind<NeverOnline>().As<IOnlineStatus>();
}

}  // namespace game
