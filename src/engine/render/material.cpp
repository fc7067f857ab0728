/*
 * Gives access to a material's properties by name. Names that drawing knows lead to the members
 * themselves; others are kept in one list per type, which is searched from the start. A name must
 * be treated alike in the getter and the setter, so the float methods share DrawnFloat.
 */
#include "engine/render/material.h"

#include <algorithm>

namespace engine {
namespace {

// The pointer leads into the vector, so it is valid only until a property is added.
template <class Properties>
auto* Find(Properties& properties, std::string_view name) {
    auto found = std::find_if(properties.begin(), properties.end(), [&](auto& p) { return p.Name == name; });
    return found == properties.end() ? nullptr : &found->Value;
}

template <class Properties, class T>
void Set(Properties& properties, std::string_view name, const T& value) {
    if (auto* old = Find(properties, name))
        *old = value;
    else
        properties.push_back({std::string(name), value});
}

template <class T, class Properties>
std::optional<T> Get(const Properties& properties, std::string_view name) {
    auto* value = Find(properties, name);
    return value ? std::optional<T>(*value) : std::nullopt;
}

// Returns a pointer to a member, so that reading and writing need one table. Other names, even
// those of members such as RevealEdge, go to the list and leave the members unchanged.
float Material::* DrawnFloat(std::string_view name) {
    if (name == "Grey") return &Material::Grey;
    if (name == "Lighten") return &Material::Lighten;
    if (name == "Additive") return &Material::Additive;
    if (name == "_Radius") return &Material::Radius;
    return nullptr;
}

}  // namespace

float Material::RevealedTo() const {
    // DrawRevealed asks only when RevealFrom < Radius < 1, which keeps the divisor above 0. With
    // RevealFrom 0.2 and Radius 0.6 the share is 0.5, so a reach of 8 and an edge of 1 give 4.5.
    float share = std::clamp((Radius - RevealFrom) / (1 - RevealFrom), 0.0f, 1.0f);
    return share * (RevealReach + RevealEdge);
}

std::optional<float> Material::GetFloat(std::string_view property) const {
    if (auto member = DrawnFloat(property)) return this->*member;
    return Get<float>(_floats, property);
}

void Material::SetFloat(std::string_view property, float value) {
    if (auto member = DrawnFloat(property))
        this->*member = value;
    else
        Set(_floats, property, value);
}

std::optional<Color> Material::GetColor(std::string_view property) const {
    return property == "Tint" ? Tint : Get<Color>(_colors, property);
}

void Material::SetColor(std::string_view property, Color value) {
    if (property == "Tint")
        Tint = value;
    else
        Set(_colors, property, value);
}

std::optional<Vector3> Material::GetVector(std::string_view property) const {
    return property == "_Coordinates" ? Coordinates : Get<Vector3>(_vectors, property);
}

void Material::SetVector(std::string_view property, Vector3 value) {
    if (property == "_Coordinates")
        Coordinates = value;
    else
        Set(_vectors, property, value);
}

}  // namespace engine
