/*
 * Draws into a list of its own first, then passes the quads on according to their distance from a
 * growing circle. Quads wholly on one side are kept or dropped; those on the soft edge are
 * quartered until they are small enough to be faded at their corners.
 */
#include "engine/render/radial_reveal.h"

#include <algorithm>

#include "engine/math/interpolate.h"
#include "engine/render/clip_quad.h"
#include "engine/render/material.h"

namespace engine {
namespace {

struct RevealCircle {
    DrawList& List;
    DrawOrder Order;
    Affine FromScreen;  // to a space in which the reveal is a circle around the origin
    float Outer;
    float Edge;
    bool Shows;

    void Add(Quad quad, int cutsLeft) const {
        std::array<Vector2, 4> places;
        for (size_t i = 0; i < 4; ++i) places[i] = FromScreen.Point({quad[i].X, quad[i].Y});
        const Vector2 middle = (places[0] + places[1] + places[2] + places[3]) / 4;
        float reach = 0;
        for (Vector2 place : places) reach = std::max(reach, (place - middle).Length());

        // Compares a circle around the quad with both radii of the edge, so a quad near it may be
        // cut needlessly but is never dropped wrongly.
        const bool isInside = middle.Length() + reach <= Outer - Edge, isOutside = middle.Length() - reach >= Outer;
        if (isInside || isOutside) {
            if (isInside == Shows) List.Add(Order, quad);
        } else if (reach > Edge / 3 && cutsLeft > 0) {
            AddQuarters(quad, cutsLeft - 1);
        } else {
            for (size_t i = 0; i < 4; ++i) {
                float revealed = SmoothStep((Outer - places[i].Length()) / Edge);
                quad[i].Fade(Shows ? revealed : 1 - revealed);
            }
            List.Add(Order, quad);
        }
    }

    void AddQuarters(const Quad& quad, int cutsLeft) const {
        Quad sides;
        for (size_t i = 0; i < 4; ++i) sides[i] = CornerBetween(quad[i], quad[(i + 1) % 4], 0.5f);
        const Vertex middle = CornerBetween(sides[0], sides[2], 0.5f);
        for (size_t i = 0; i < 4; ++i) Add({quad[i], sides[i], middle, sides[(i + 3) % 4]}, cutsLeft);
    }
};

}  // namespace

void DrawRevealed(DrawList& list, DrawOrder order, const Affine& worldToScreen, const Material& material,
                  FunctionRef<void(DrawList&)> draw) {
    // The circle has not begun or is complete, so everything is drawn or nothing.
    if (material.Radius <= material.RevealFrom || material.Radius >= 1) {
        if ((material.Radius >= 1) == material.RevealShows) draw(list);
        return;
    }
    // Both buffers are shared between calls, so `draw` must not lead back here.
    static DrawList whole;
    static std::vector<Quad> quads;
    whole.Begin(list.ScreenSize());
    draw(whole);
    quads.resize(whole.QuadCount());
    // The pieces all get the same order later, so only this sequence keeps them stacked correctly.
    whole.WriteSorted(quads.data());

    constexpr int kMostCuts = 7;
    // With a RevealFlatten of 0.5, a point 1 above the middle counts as 2 away.
    const Affine toScreen = worldToScreen * Affine::Placed(material.Coordinates.XY(), 0, {1, material.RevealFlatten});
    const RevealCircle circle{list,
                              order,
                              toScreen.Inverse(),
                              material.RevealedTo(),
                              std::max(material.RevealEdge, 0.01f),
                              material.RevealShows};
    for (const Quad& quad : quads) circle.Add(quad, kMostCuts);
}

}  // namespace engine
