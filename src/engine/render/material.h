#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/color.h"
#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace engine {

// How a picture's colours are changed while it is drawn. Changing a material changes all who share it.
struct Material {
    std::string Name;
    Color Tint;
    // 0 keeps the colours, 1 leaves only their brightness.
    float Grey = 0;
    // 0 keeps the colours, 1 makes everything white.
    float Lighten = 0;
    // 0 covers what lies behind, 1 adds light to it.
    float Additive = 0;
    RECORD(Material, Tint, Grey, Lighten, Additive)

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
