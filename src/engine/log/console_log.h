#pragma once

#include "engine/log/log.h"

namespace engine {

// Entries of less important kinds aren't written to standard error.
void SetLeastKindOnConsole(LogKind least);

}  // namespace engine
