#pragma once

#include "startup/installers/framework_settings.h"

namespace engine {
class Container;
}

namespace game {

// Binds the framework's services, which last for the whole run, as content/settings/FrameworkSettings.xml says. Must
// come before the game's own installers.
void InstallFramework(engine::Container& container);
void InstallFramework(engine::Container& container, const FrameworkSettings& settings);

// A command processor with the framework's own handlers. The caller binds its ICommandSaveProcessor and the game's.
void InstallCommandsProcessor(engine::Container& container);

}  // namespace game
