#pragma once

#include <memory>
#include <vector>

#include "ui/splines/spline_handler.h"

namespace game {

// Moves objects along curves. The objects are children of its own object, which covers the screen.
class UISplineManager : public engine::Component, public engine::IUpdated {
public:
    // The task ends when the flight has been built, before anything moves. The settings must exist longer than the
    // flight.
    engine::Task<std::shared_ptr<SplineHandler>> Use(const UISplineSettings* settings,
                                                     std::shared_ptr<ISplinePreprocessor> preprocessor,
                                                     std::shared_ptr<ISplinePostprocessor> postprocessor);
    // The flight's objects stay where they are.
    void RemoveHandler(std::shared_ptr<SplineHandler> handler);
    const std::vector<std::shared_ptr<SplineHandler>>& Handlers() const { return _handlers; }

    void OnUpdate() override;

    RECORD_FROM(engine::Component, UISplineManager)

private:
    void LayPaths(SplineHandler& flight, ISplineValueProvider* values);
    void UpdateSpline(const std::shared_ptr<SplineHandler>& flight, float seconds);
    bool IsRunning(const std::shared_ptr<SplineHandler>& flight) const;

    std::vector<std::shared_ptr<SplineHandler>> _handlers;
};

}  // namespace game
