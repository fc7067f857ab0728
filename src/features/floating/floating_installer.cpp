#include "features/floating/floating_installer.h"

namespace game {

void InstallFloatingGifts(engine::Container&) {}

}  // namespace game
