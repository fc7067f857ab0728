#include "services/settings/player_settings_installer.h"

namespace game {

void InstallPlayerSettings(engine::Container&) {}

}  // namespace game
