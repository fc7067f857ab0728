#pragma once

#include "engine/records/describe.h"

namespace game {

// The shortest time between two uploads of errors, in seconds.
struct AppLogsSettings {
    float _errorSendCooldownMin = 0;  // for an error with a new text
    float _errorSendCooldownMax = 0;  // for an error that has been sent within this time

    float ErrorSendCooldownMin() const { return _errorSendCooldownMin; }
    float ErrorSendCooldownMax() const { return _errorSendCooldownMax; }

    RECORD(AppLogsSettings, _errorSendCooldownMin, _errorSendCooldownMax)
};

}  // namespace game
