#pragma once

namespace game {

class GameEntity;

// The coins that the player gets when he collects the thing. Coins that lie on the board aren't sold, so they have
// none.
int SalePriceOf(const GameEntity& thing);

}  // namespace game
