#include "liveops/events/main_events_installer.h"

#include "engine/container/container.h"
#include "liveops/events/i_main_event_lessons.h"
#include "liveops/events/i_main_live_ops_service.h"

namespace game {

void InstallMainEvents(engine::Container& container) {
    container.Bind<NoMainLiveOps>().As<IMainLiveOpsService>();
    container.Bind<NoMainEventLessons>().As<IMainEventLessons>();
}

}  // namespace game
