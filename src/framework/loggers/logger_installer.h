#pragma once

#include <string>

#include "framework/loggers/log_level.h"

namespace engine {
class Container;
}

namespace game {

// Binds the global mask and the standard loggers: "ADS", "DataSaver", "ConfigManager", "LocalizationManager",
// "UiManager", "Analytics" and "CMD".
void InstallLoggers(engine::Container& container, LogLevel globalLogLevel);

// Binds a further tag for Named<ISimpleLogger, "tag">. Everyone who asks gets a new logger.
void CreateLogger(engine::Container& container, std::string tag, LogLevel mask = LogLevel::All);

}  // namespace game
