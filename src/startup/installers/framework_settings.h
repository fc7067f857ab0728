#pragma once

#include <string>

#include "engine/records/describe.h"
#include "framework/loggers/log_level.h"

namespace game {

// Which of the framework's services exist. Nothing checks the combination: a missing service shows only when something
// asks for it.
struct FrameworkSettings {
    std::string uiManagerTemplatePath;  // empty: the window manager gets an empty object without a camera
    bool useDummyAds = true;
    bool useTimers = true;
    bool useCommands = true;  // a processor for the whole run that writes the save after each command
    bool useGlobalAnalyticsEvents = true;
    bool useWallet = true;  // ignored with the inventory, which has a wallet of its own
    bool useInventory = true;
    bool useLogger = true;
    LogLevel logLevel = LogLevel::None;
    bool useFileSave = false;  // otherwise the save is stored in the preferences

    RECORD(FrameworkSettings, uiManagerTemplatePath, useDummyAds, useTimers, useCommands, useGlobalAnalyticsEvents,
           useWallet, useInventory, useLogger, logLevel, useFileSave)
};

}  // namespace game
