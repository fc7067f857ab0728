#include "startup/installers/stand_ins_installer.h"

#include "engine/container/container.h"

namespace game {

void InstallStandIns([[maybe_unused]] engine::Container& container) {
}

}  // namespace game
