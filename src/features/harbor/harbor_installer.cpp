#include "features/harbor/harbor_installer.h"
#include "engine/container/container.h"
#include "features/harbor/i_harbor_demand.h"
#include "features/harbor/i_harbor_lessons.h"

namespace game {

void InstallHarbor(engine::Container& container) {
    container.Bind<NoHarborDemand>().As<IHarborDemand>();
    container.Bind<NoHarborLessons>().As<IHarborLessons>();
}

}  // namespace game
