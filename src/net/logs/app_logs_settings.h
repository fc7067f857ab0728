#pragma once

#include "engine/records/describe.h"

namespace game {

// Seconds between two uploads of an error.
struct AppLogsSettings {
    float _errorSendCooldownMin = 0;  // before a new text
    float _errorSendCooldownMax = 0;  // before one that was sent within this time

    float ErrorSendCooldownMin() const { return _errorSendCooldownMin; }
    float ErrorSendCooldownMax() const { return _errorSendCooldownMax; }

    RECORD(AppLogsSettings, _errorSendCooldownMin, _errorSendCooldownMax)
};

}  // namespace game
