#pragma once

#include "engine/math/curve.h"
#include "engine/scene/template.h"

namespace game {

// The gifts and ads that drift over the map.
struct FloatingGiftsSettings {
    engine::TemplateRef GiftViewTemplate;
    engine::TemplateRef AdViewTemplate;
    engine::Vector3 MovementDirection;
    float MovementSpeed = 1.1f;
    float SpawnSpread = 5;
    float InputDetectDistance = 0.6f;
    float DragSpeed = 70;
    float ResourceMoveToPositionSpeed = 2;
    engine::Curve ResourceMoveToPositionSpeedCurve;
    float ResourceAppearTime = 0.4f;  // seconds
    RECORD(FloatingGiftsSettings, GiftViewTemplate, AdViewTemplate, MovementDirection, MovementSpeed, SpawnSpread,
           InputDetectDistance, DragSpeed, ResourceMoveToPositionSpeed, ResourceMoveToPositionSpeedCurve,
           ResourceAppearTime)
};

}  // namespace game
