#pragma once

#include <vector>

#include "engine/ui/graphic.h"

namespace engine {

// Cuts its frame out of the Dimmer above it.
class Hole : public Component {
public:
    // How round the corners are: 0 gives a rectangle, 1 an ellipse.
    float Roundness = 1;
    RECORD_FROM(Component, Hole, Roundness)

protected:
    void OnCreated() override;
};

// Covers its frame with its Tint, except for the holes below it. Pointers go through the holes too. Neither it nor the
// holes can be turned.
class Dimmer : public Graphic {
public:
    RECORD_FROM(Graphic, Dimmer)

    void Draw(const Brush& brush) override;
    bool HasHoleAt(Vector2 screenPoint) override;

private:
    // A hole in screen pixels.
    struct Opening {
        Rect Bounds;
        Vector2 Corner;
        // The distance from the middle to the edge at a height, which must be within the bounds.
        float HalfWidthAt(float y) const;
    };
    // The X at which an edge crosses the bottom and the top of a band.
    struct Edge {
        float Low = 0;
        float High = 0;
    };
    struct Gap {
        Edge Left, Right;
    };

    void FindOpenings();
    void DrawBand(const Brush& brush, const Rect& band);

    std::vector<Hole*> _found;
    std::vector<Opening> _openings;
    std::vector<float> _heights;
    std::vector<Gap> _gaps;
};

}  // namespace engine
