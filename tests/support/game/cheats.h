#pragma once

#include <string>
#include <string_view>
#include <vector>

class GameRun;

// Runs an entry of the debug menu by its label, or by "Page/Label" where several have it, and waits for its end.
// Parameters without a value get what the menu offers.
void RunCheat(GameRun& run, std::string_view label, const std::vector<std::string>& values = {});
