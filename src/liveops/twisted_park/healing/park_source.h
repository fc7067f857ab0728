#pragma once

#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class ITwistedParkVariantService;

// The twisted source to which the player is led: one that can be used, or else the one that is cleared next. Null, and
// reported, when none stands on the map.
EntityPtr FindParkSource(const GameState& state, const ITwistedParkVariantService& variants);

}  // namespace game
