#pragma once

#include <sys/types.h>

#include <functional>

#include "engine/json/json.h"

class GameRun;

// Forks the process, plays on in the child and returns what `played` has found there. The game in this process doesn't
// change, so several of these may run at once.
class WhatIf {
public:
    WhatIf(GameRun& run, const std::function<engine::Json()>& played);
    ~WhatIf();
    WhatIf(const WhatIf&) = delete;

    // Waits for the child. If `played` has thrown, this throws the same message.
    engine::Json Answer();

private:
    pid_t _process = 0;
    int _answer = -1;
};
