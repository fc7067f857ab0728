#pragma once

#include "engine/records/define.h"

// Makes a config record known under the name that the blob has for it. For source files only.
#define DEFINE_CONFIG(T) DEFINE_NAMED_RECORD(game::T, "Model.Configs." #T)
