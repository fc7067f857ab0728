#pragma once

#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class ITwistedParkVariantService;

// The twisted source that the player is led to: one that he can use, or else the one that will be cleared next. Logs an
// error and returns null when there is none on the map.
EntityPtr FindParkSource(const GameState& state, const ITwistedParkVariantService& variants);

}  // namespace game
