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

// While a hand points at something on the board, bubbles of other entities that cover that place take no taps.
// Otherwise a player who follows the hand would open, say, the bubble of the house in front.
class BubblesAside {
public:
    BubblesAside() = default;
    BubblesAside(const BubblesAside&) = delete;
    ~BubblesAside() { PutBack(); }

    // Call this in each frame. It looks for bubbles only a few times a second.
    void KeepOff(const GameEntityView& shown, engine::Vector3 place);
    void PutBack();

private:
    void PutAside(const GameEntityView& shown, engine::Vector3 place);

    std::vector<engine::Ref<engine::CanvasGroup>> _aside;
    std::vector<engine::Ref<engine::Collider>> _signs;
    std::vector<engine::RaycastHit> _hits;
};

}  // namespace game
