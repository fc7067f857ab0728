#pragma once

namespace game {

inline constexpr char kBootScene[] = "Boot";
inline constexpr char kGameScene[] = "Game";

}  // namespace game
