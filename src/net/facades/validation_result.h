#pragma once

namespace game {

// The server's answer to the version of the game.
enum class ValidationResult { Ok, Outdated, Invalid };

}  // namespace game
