#pragma once

namespace engine {
class Container;
}

namespace game {

class TutorialInfo;

// Undoes all that a tutorial may have set: locked input, masks, hands, speech, prices and spins. Does nothing if it has
// set none of them.
void LiftHolds(engine::Container& services, const TutorialInfo& tutorial);

}  // namespace game
