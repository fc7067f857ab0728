#pragma once

#include <vector>

#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

// The panels that the player has opened himself, over the board or a button, to read them or to press something there.
class OpenedPanels {
public:
    void Add(engine::Object& panel);
    void Remove(const engine::Object& panel);
    bool IsEmpty() const;
    // Panels that no longer exist are null.
    const std::vector<engine::Ref<engine::Object>>& All() const { return _panels; }

private:
    std::vector<engine::Ref<engine::Object>> _panels;
};

}  // namespace game
