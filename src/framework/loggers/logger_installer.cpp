/*
 * Binds one ISimpleLogger for each tag. The global mask is bound as an instance of its own, and
 * each logger resolves it when it is created. So a tag added with CreateLogger needs a LogLevel
 * binding by the time its logger is asked for.
 */
#include "framework/loggers/logger_installer.h"

#include <memory>

#include "engine/container/container.h"
#include "framework/loggers/named_simple_logger.h"

namespace game {

void InstallLoggers(engine::Container& container, LogLevel globalLogLevel) {
    container.BindInstance(std::make_unique<LogLevel>(globalLogLevel));
    for (const char* tag :
         {"ADS", "DataSaver", "ConfigManager", "LocalizationManager", "UiManager", "Analytics", "CMD"}) {
        CreateLogger(container, tag);
    }
}

void CreateLogger(engine::Container& container, std::string tag, LogLevel mask) {
    container
        .Bind<ISimpleLogger>([tag, mask](engine::Container& services) {
            return std::make_unique<NamedSimpleLogger>(tag, mask, services.Resolve<LogLevel>());
        })
        .Id(tag)
        .PerInjection();
}

}  // namespace game
