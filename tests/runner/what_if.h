#pragma once

#include <sys/types.h>

#include <functional>

#include "engine/json/json.h"

class GameRun;

// Plays on from here in a process of its own, and brings back what was found there. The game itself stays as it is, so
// several may be asked at once.
class WhatIf {
public:
    WhatIf(GameRun& run, const std::function<engine::Json()>& played);
    ~WhatIf();
    WhatIf(const WhatIf&) = delete;

    // Waits for it. What failed there, fails here.
    engine::Json Answer();

private:
    pid_t _process = 0;
    int _answer = -1;
};
