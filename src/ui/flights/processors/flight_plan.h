#pragma once

#include <optional>
#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/scene/template.h"
#include "ui/effects/trail_controller.h"
#include "ui/flights/flight_point.h"
#include "ui/splines/spline_handler.h"

namespace game {

inline constexpr char kDefaultTemplatePath[] = "Flights/CollectableSplineObject";

// What flies, and from where to where.
struct FlightPlan {
    struct Flyer {
        FlightPoint From;
        engine::SpriteRef Icon = {};  // if null, the template's own picture
    };

    const UISplineSettings& Settings;
    std::vector<Flyer> Flyers;
    FlightPoint To;
    float SpawnDelay = 0;  // seconds between two objects
    float FirstDelay = 0;
    engine::TemplateRef Template{kDefaultTemplatePath};
    TrailType Trail = TrailType::Common;
    float Scale = 1;
    bool FansOut = true;  // spreads them evenly between the two curves; otherwise at random
    std::optional<int> SortingOrder = {};
};

// This many objects with the same icon, all from one point.
std::vector<FlightPlan::Flyer> Swarm(int count, FlightPoint from, engine::SpriteRef icon);

// Gives values from 0 to 1 in even steps. A single object gets the middle.
class SequentialValueProvider final : public ISplineValueProvider {
public:
    explicit SequentialValueProvider(int maxCount) : _maxCount(maxCount) {}
    float GetNext() override;

private:
    int _maxCount;
    int _currentCount = 0;
};

// Creates a copy of the plan's template for each object. Icons start one after another, other objects all at once.
class PlanPreprocessor final : public ISplinePreprocessor {
public:
    PlanPreprocessor(engine::Object& canvas, FlightPlan plan);

    ISplineValueProvider* ValueProvider() override { return _plan.FansOut ? &_fan : nullptr; }
    engine::Task<SplineObjectHandlers> PreProcess(const UISplineSettings* settings) override;
    // Call this when the flight has failed to start.
    void DestroyObjects();

private:
    engine::Ref<engine::Object> _canvas;
    FlightPlan _plan;
    SequentialValueProvider _fan;
    SplineObjectHandlers _made;
};

}  // namespace game
