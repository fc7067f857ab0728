#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/color.h"
#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace engine {

// How the colours of a picture are changed when it is drawn. A change to a material affects everything that shares it.
struct Material {
    std::string Name;
    Color Tint;
    // 0 keeps the colours, 1 leaves only their brightness.
    float Grey = 0;
    // 0 keeps the colours, 1 makes everything white.
    float Lighten = 0;
    // 0 covers what is behind, 1 adds light to it.
    float Additive = 0;

    // With a RevealReach, the picture of a sprite renderer disappears in a growing circle. Lengths are in world units.
    float RevealReach = 0;       // the radius of the circle when Radius is 1
    float RevealFrom = 0;        // the value of Radius at which the circle is still a point
    float RevealEdge = 1;        // the width of its soft edge
    float RevealFlatten = 0.5f;  // its height divided by its width: 0.5 makes it lie on the ground
    bool RevealShows = false;    // the picture appears in the circle instead of disappearing
    float Radius = 0;            // "_Radius": the progress, from 0 to 1
    Vector3 Coordinates;         // "_Coordinates": the circle's middle
    RECORD(Material, Tint, Grey, Lighten, Additive, RevealReach, RevealFrom, RevealEdge, RevealFlatten, RevealShows,
           Radius)
    // The present outer radius of the circle's soft edge.
    float RevealedTo() const;

    // Properties by name: the members above, and any other that views keep in their material.
    std::optional<float> GetFloat(std::string_view property) const;
    void SetFloat(std::string_view property, float value);
    std::optional<Color> GetColor(std::string_view property) const;
    void SetColor(std::string_view property, Color value);
    std::optional<Vector3> GetVector(std::string_view property) const;
    void SetVector(std::string_view property, Vector3 value);

private:
    template <class T>
    struct Property {
        std::string Name;
        T Value;
    };
    std::vector<Property<float>> _floats;
    std::vector<Property<Color>> _colors;
    std::vector<Property<Vector3>> _vectors;
};

}  // namespace engine
