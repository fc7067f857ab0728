#include "services/analytics/globals/global_analytics_installer.h"

#include "engine/container/container.h"
#include "services/analytics/i_fps_counter.h"

namespace game {

void InstallGlobalAnalytics(engine::Container& container) { container.Bind<NoFpsCounter>().As<IFpsCounter>(); }

}  // namespace game
