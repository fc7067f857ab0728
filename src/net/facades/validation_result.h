#pragma once

namespace game {

// What the server says to this version of the game.
enum class ValidationResult { Ok, Outdated, Invalid };

}  // namespace game
