#include "features/harbor/harbor_installer.h"

namespace game {

void InstallHarbor(engine::Container&) {}

}  // namespace game
