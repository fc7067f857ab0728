#pragma once

#include "engine/math/vector.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "features/harbor/harbor_ships.h"

namespace engine {
class Animator;
}

namespace game {

enum class ShipVisualState { Idle, Departing, Arriving, Away };

// A ship on the map, below its mooring.
class ShipVisual final : public engine::Component {
public:
    ShipPtr ShipData;
    int Index = 0;  // of its mooring
    ShipVisualState State = ShipVisualState::Idle;

    void SetData(ShipPtr ship, int index);
    void SendShip();
    void ReturnShip();
    // The number of slots that this picture shows, less one.
    int Level() const { return level; }

    RECORD_FROM(engine::Component, ShipVisual, animator, _cargo, level, movementDistance, sendDuration, returnDuration,
                _movementDirection)

private:
    void SetState(ShipVisualState state);
    void Sail(engine::Vector3 to, float seconds, engine::Ease ease, ShipVisualState stateThere);

    engine::Ref<engine::Animator> animator;
    engine::Ref<engine::Object> _cargo;
    int level = 1;
    float movementDistance = 0;
    float sendDuration = 0;
    float returnDuration = 0;
    engine::Vector3 _movementDirection{-0.857493f, -0.5144958f, 0};
    engine::Tween _currentTween;
    float _travelled = 0;  // seconds of the present movement
};

}  // namespace game
