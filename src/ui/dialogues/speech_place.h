#pragma once

namespace engine {
class Object;
}

namespace game {

class OpenedPanels;

// The lowest place, from its own one upwards, where a lesson's speech hides no panel that the player has opened; in
// pixels.
float BottomAbove(const OpenedPanels& panels, engine::Object& speech, float ownBottom);

}  // namespace game
