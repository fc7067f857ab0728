#pragma once

#include "engine/log/log.h"

namespace engine {

// Entries of lesser kinds are not written to standard error.
void SetLeastKindOnConsole(LogKind least);

}  // namespace engine
