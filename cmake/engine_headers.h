// Precompiled for the engine.
#include "common.h"
