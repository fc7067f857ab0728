#include "economy/shops/shops_installer.h"

namespace game {

void InstallShops(engine::Container&) {}

}  // namespace game
