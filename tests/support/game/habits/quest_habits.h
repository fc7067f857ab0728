#pragma once

#include "support/game/casual_player.h"

namespace game {
struct GoodsConfig;
}

// Scrolls the list to it and taps it. False when it isn't there.
bool TapInList(CasualPlayer& player, std::string_view name, std::string_view viewport);
// Taps all of them until none is left, and scrolls the window's list if necessary.
void TapAll(CasualPlayer& player, const std::string& name);
// An open story quest asks him to use this source.
bool IsAskedForByQuest(CasualPlayer& player, const game::GameEntity& source);
// An open story quest asks him to make these.
bool IsAskedForByQuest(CasualPlayer& player, const game::GoodsConfig& goods);
