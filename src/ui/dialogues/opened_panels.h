#pragma once

#include <vector>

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
    bool IsEmpty() const;
    // The lowest place from its own one upwards where a speech hides none; in pixels.
    float BottomFor(engine::Object& speech, float ownBottom) const;

private:
    std::vector<engine::Ref<engine::Object>> _panels;
};

}  // namespace game
