#pragma once

#include "engine/graphics/sprite_ref.h"
#include "engine/math/vector.h"
#include "ui/effects/trail_controller.h"
#include "ui/splines/spline_object.h"

namespace engine {
class Canvas;
class Image;
}  // namespace engine

namespace game {

// A flying icon.
class CollectableSplineObject : public SplineObject {
public:
    void SetSprite(engine::SpriteRef sprite);
    void SetScale(float scale) { _relativeScale = scale; }
    void InitTrail(TrailType trailType) { trailController->InitTrail(trailType); }
    // It is invisible for so many seconds, and then starts. It must have its handler already.
    void SetDelay(float delay);
    engine::Canvas& MainCanvas() const;

    void OnActivation() override;

    RECORD_FROM(SplineObject, CollectableSplineObject, visualTransform, image, mainCanvas, trailController)

private:
    engine::Ref<engine::Object> visualTransform;
    engine::Ref<engine::Image> image;
    engine::Ref<engine::Canvas> mainCanvas;
    engine::Ref<TrailController> trailController;
    float _relativeScale = 1;
    engine::Vector3 _scale = engine::kOne3;
};

}  // namespace game
