#pragma once

#include <string>
#include <string_view>
#include <vector>

class GameRun;

// Runs an entry of the debug menu and waits for its end. It is found by its label, or by "Page/Label" if several have
// that label. Parameters without a value get the menu's defaults.
void RunCheat(GameRun& run, std::string_view label, const std::vector<std::string>& values = {});
