#include "services/device/device_installer.h"

#include "engine/container/container.h"
#include "services/analytics/i_online_status.h"

namespace game {

void InstallDevice(engine::Container& container) { container.Bind<NeverOnline>().As<IOnlineStatus>(); }

}  // namespace game
