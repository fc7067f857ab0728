#pragma once

namespace engine {
class Object;
}

namespace game {

class OpenedPanels;

// The lowest place for a lesson's speech, from ownBottom upwards, where it hides none of these panels; in pixels.
float BottomAbove(const OpenedPanels& panels, engine::Object& speech, float ownBottom);

}  // namespace game
