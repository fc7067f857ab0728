/*
 * Decides which class stands behind each device interface in the container; only the network and
 * the shell depend on whether there is a desktop.
 */
#include "engine/device/device_services.h"

#include "engine/container/container.h"
#include "engine/device/ads.h"
#include "engine/device/consent.h"
#include "engine/device/identity.h"
#include "engine/device/network.h"
#include "engine/device/reports.h"
#include "engine/device/shell.h"
#include "engine/device/social.h"

namespace engine {

void BindDeviceServices(Container& container, bool hasDesktop) {
    container.Bind<RecordedReports>().As<IReports>();
    container.Bind<LocalConsentPlatform>().As<IConsentPlatform>();
    container.Bind<LocalIdentity>().As<IPlatformIdentity>();
    container.Bind<LocalSocialKit>().As<ISocialKit>();
    container.Bind<LocalAdNetwork>().As<IAdNetwork>();
    if (hasDesktop) {
        container.Bind<SystemNetwork>().As<INetwork>();
        container.Bind<DesktopShell>().As<IShell>();
    } else {
        // LocalNetwork answers from its own settings and doesn't call SendHttp, so without a
        // desktop no request made through INetwork leaves the process.
        container.Bind<LocalNetwork>().As<INetwork>();
        container.Bind<RecordedShell>().As<IShell>();
    }
}

}  // namespace engine
