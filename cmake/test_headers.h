// Precompiled for the tests.
#include <gtest/gtest.h>

#include "common.h"
