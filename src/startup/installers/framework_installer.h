#pragma once

#include "startup/installers/framework_settings.h"

namespace engine {
class Container;
}

namespace game {

// The framework's services for the whole run, before any of the game's, by content/settings/FrameworkSettings.xml.
void InstallFramework(engine::Container& container);
void InstallFramework(engine::Container& container, const FrameworkSettings& settings);

// A command processor with the framework's own handlers. The caller binds its ICommandSaveProcessor and the game's.
void InstallCommandsProcessor(engine::Container& container);

}  // namespace game
