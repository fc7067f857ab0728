#pragma once

#include "ui/flights/flight_point.h"
#include "ui/flights/objects/new_quest_spline_object.h"
#include "ui/splines/spline_handler.h"

namespace game {

// Takes the flying part from a quest's preview for the time of the flight.
class NewQuestPreprocessor final : public ISplinePreprocessor {
public:
    NewQuestPreprocessor(engine::Object& canvas, NewQuestSplineObject& flyingPart, FlightPoint from)
        : _canvas(canvas), _flyingPart(flyingPart), _from(from) {}

    engine::Task<SplineObjectHandlers> PreProcess(const UISplineSettings* settings) override;

private:
    engine::Ref<engine::Object> _canvas;
    engine::Ref<NewQuestSplineObject> _flyingPart;
    FlightPoint _from;
};

}  // namespace game
