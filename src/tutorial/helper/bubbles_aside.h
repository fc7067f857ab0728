#pragma once

#include <vector>

#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "engine/ui/raycast_hit.h"

namespace engine {
class CanvasGroup;
class Collider;
}  // namespace engine

namespace game {

class GameEntityView;

// While a hand shows where to touch something, fingers go through the neighbours' bubbles there. Or whoever does what
// it shows would get what the house in front has to say.
class BubblesAside {
public:
    BubblesAside() = default;
    BubblesAside(const BubblesAside&) = delete;
    ~BubblesAside() { PutBack(); }

    // For each frame; it looks only now and then, but sooner than a finger follows.
    void KeepOff(const GameEntityView& shown, engine::Vector3 place);
    void PutBack();

private:
    void PutAside(const GameEntityView& shown, engine::Vector3 place);

    std::vector<engine::Ref<engine::CanvasGroup>> _aside;
    std::vector<engine::Ref<engine::Collider>> _signs;
    std::vector<engine::RaycastHit> _hits;
};

}  // namespace game
