#include "services/rate_us/rate_us_installer.h"

namespace game {

void InstallRateUs(engine::Container&) {}

}  // namespace game
