#pragma once

#include <string>
#include <vector>

#include "engine/math/curve.h"
#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

struct FloatingGiftsByLevelConfig;

// Drifts across the map, and is gone at the far border.
class FloatingView : public engine::Component, public engine::IUpdated {
public:
    bool IsReleased = false;  // it takes no more taps and drags

    // The direction leads right, down or both.
    void Init(engine::Vector3 start, engine::Vector3 end, engine::Vector3 direction, float speed);
    void SetEndPoint(engine::Vector3 end) { _endPoint = end; }
    void StartMovement() { _isMoving = true; }
    void StopMovement() { _isMoving = false; }
    void FinishMovement();
    void OnUpdate() override;

    RECORD_FROM(engine::Component, FloatingView)

private:
    engine::Vector3 _endPoint;
    engine::Vector3 _velocity;
    bool _isMoving = false;
};

class FloatingGiftView final : public FloatingView {
public:
    engine::Ref<engine::SpriteRenderer> Picture;
    const FloatingGiftsByLevelConfig* DataByLevelConfig = nullptr;

    void FlyToCell(engine::Vector3 position, float seconds, const engine::Curve& ease);

    RECORD_FROM(FloatingView, FloatingGiftView, Picture)
};

class FloatingAdView final : public FloatingView {
public:
    std::vector<std::string> Rewards;  // the player picks one

    RECORD_FROM(FloatingView, FloatingAdView)
};

}  // namespace game
