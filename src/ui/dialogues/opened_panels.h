#pragma once

#include <vector>

#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

// The panels that the player has opened himself, over the board or a button, to press something there. A lesson's
// speech must not hide them.
class OpenedPanels {
public:
    void Add(engine::Object& panel);
    void Remove(const engine::Object& panel);
    bool IsEmpty() const;
    // The lowest place for the speech, from ownBottom upwards, where it hides no panel; in pixels.
    float BottomFor(engine::Object& speech, float ownBottom) const;

private:
    std::vector<engine::Ref<engine::Object>> _panels;
};

}  // namespace game
