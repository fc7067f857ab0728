#pragma once

#include <vector>

#include "engine/math/rect.h"
#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

// What the player has opened himself over the board or a button, to press something there. A lesson's speech stands
// above it.
class OpenedPanels {
public:
    void Add(engine::Object& panel);
    void Remove(const engine::Object& panel);
    // The lowest place from the speech's own one upwards where it hides none; in pixels.
    float BottomFor(engine::Rect speech) const;

private:
    std::vector<engine::Ref<engine::Object>> _panels;
};

}  // namespace game
