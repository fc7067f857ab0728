#pragma once

#include "support/game/casual_player.h"

namespace game {
struct GoodsConfig;
}

// Taps it, after scrolling the list to it. False when it isn't there.
bool TapInList(CasualPlayer& player, std::string_view name, std::string_view viewport);
// Taps for it until none is shown any more, scrolling a window's list where it must.
void TapAll(CasualPlayer& player, const std::string& name);
// An open story quest asks him to use this source.
bool IsAskedForByQuest(CasualPlayer& player, const game::GameEntity& source);
// An open story quest asks him to make these.
bool IsAskedForByQuest(CasualPlayer& player, const game::GoodsConfig& goods);
