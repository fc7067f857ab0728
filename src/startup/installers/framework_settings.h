#pragma once

#include <string>

#include "engine/records/describe.h"
#include "framework/loggers/log_level.h"

namespace game {

// Which of the framework's services exist. Nothing checks the combination: what is missing shows when it is asked for.
struct FrameworkSettings {
    std::string uiManagerTemplatePath;  // empty: the window manager stands on a bare object, without a camera
    bool useDummyAds = true;
    bool useTimers = true;
    bool useCommands = true;  // a processor for the whole run that writes the save after each command
    bool useGlobalAnalyticsEvents = true;
    bool useWallet = true;  // counts only without the inventory, which brings its own
    bool useInventory = true;
    bool useLogger = true;
    LogLevel logLevel = LogLevel::None;
    bool useFileSave = false;  // else the save lies in the preferences

    RECORD(FrameworkSettings, uiManagerTemplatePath, useDummyAds, useTimers, useCommands, useGlobalAnalyticsEvents,
           useWallet, useInventory, useLogger, logLevel, useFileSave)
};

}  // namespace game
