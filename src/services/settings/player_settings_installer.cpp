/*
 * Registers the settings class with the container, which can then supply it to whoever asks.
 */
#include "services/settings/player_settings_installer.h"

#include "engine/container/container.h"
#include "services/settings/player_settings.h"

namespace game {

using namespace engine;

void InstallPlayerSettings(Container& container) { container.Bind<PlayerSettings>(); }

}  // namespace game
