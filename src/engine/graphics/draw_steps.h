#pragma once

#include <cstdint>
#include <vector>

namespace engine {

class Component;
class Object;

// One step towards the picture of a tree.
struct DrawStep {
    enum class Kind : uint8_t { Draw, BeginGroup, EndGroup, DrawExtent };
    Kind What;
    const Component* Of;
};
using DrawSteps = std::vector<DrawStep>;

// Adds the steps that draw the object and all below it now. What has an extent is one step, with steps of its own.
void ListDrawSteps(const Object& object, DrawSteps& steps);
// Those of an object with an extent. The extents further down don't count: what holds them is on the screen.
void ListStepsWithin(const Object& object, DrawSteps& steps);

}  // namespace engine
