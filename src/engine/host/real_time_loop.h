#pragma once

namespace engine {

// Runs frames by the device's clock, no faster than the loop's target rate, until the device is asked to quit or
// restart.
void RunInRealTime();

}  // namespace engine
