#include "features/harbor/harbor_installer.h"
#include "features/harbor/i_harbor_lessons.h"
#include "engine/container/container.h"

namespace game {

void InstallHarbor(engine::Container& container) {
    container.Bind<NoHarborLessons>().As<IHarborLessons>();
}

}  // namespace game
