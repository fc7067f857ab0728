#pragma once

#include <optional>
#include <vector>

#include "ui/splines/bezier_curve.h"

namespace game {

struct UISplineSettings;

// One entry for each segment of a path.
struct SegmentTimings {
    std::vector<float> Durations;
    std::vector<float> Speeds;
};

// Changes the curves, paths or timings of a flight while it is built. `pathValue` is an object's place between the main
// and the secondary curve; it is empty for a path that all objects share.
struct IModifier {
    virtual ~IModifier() = default;
    virtual void PreComputePath(BezierCurve&, std::optional<float> /*pathValue*/, const UISplineSettings&) const {}
    virtual void PostComputePath(SplinePath&, std::optional<float> /*pathValue*/) const {}
    virtual void AfterSegmentsCalculation(SegmentTimings&) const {}
    RECORD(IModifier)
};

// Objects in the middle of a fan fly in a wider arc. Works for curves with three points.
struct ArchedPathPreComputeModifier : IModifier {
    float ArcRadius = 0;
    RECORD_FROM(IModifier, ArchedPathPreComputeModifier, ArcRadius)

    void PreComputePath(BezierCurve& curve, std::optional<float> pathValue, const UISplineSettings&) const override;
};

// Makes one segment take a random number of seconds more or less.
struct RandomDurationSegmentsModifier : IModifier {
    int Segment = 0;
    float DecreaseDuration = 0;
    float IncreaseDuration = 0;
    RECORD_FROM(IModifier, RandomDurationSegmentsModifier, Segment, DecreaseDuration, IncreaseDuration)

    void AfterSegmentsCalculation(SegmentTimings& timings) const override;
    float GetRatio(float baseDuration) const;
};

// Moves the inner points together with the ends, so that the curve keeps its authored shape wherever the flight begins
// and ends.
struct SpacePreserverModifier : IModifier {
    bool ScaleTangents = false;
    bool PreserveDistances = false;  // is used only in OnPointMoved
    RECORD_FROM(IModifier, SpacePreserverModifier, ScaleTangents, PreserveDistances)

    void PreComputePath(BezierCurve& curve, std::optional<float>, const UISplineSettings& settings) const override;
    void AdjustCurve(BezierCurve& curve, const BezierCurve& authored) const;
    // Called by a curve editor when it has moved a point. Curve 0 is the main one.
    void OnPointMoved(UISplineSettings& settings, int curveIndex, int pointIndex, engine::Vector2 oldPosition,
                      engine::Vector2 newPosition) const;
};

}  // namespace game
