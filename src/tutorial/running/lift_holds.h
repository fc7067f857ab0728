#pragma once

namespace engine {
class Container;
}

namespace game {

class TutorialInfo;

// Gives the player back what a tutorial may hold: input, masks, hands, speech, prices and spins. Harmless without a
// hold.
void LiftHolds(engine::Container& services, const TutorialInfo& tutorial);

}  // namespace game
