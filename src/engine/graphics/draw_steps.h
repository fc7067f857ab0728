#pragma once

#include <cstdint>
#include <vector>

namespace engine {

class Component;
class Object;

// One step in drawing a tree of objects.
struct DrawStep {
    enum class Kind : uint8_t { Draw, BeginGroup, EndGroup, DrawExtent };
    Kind What;
    const Component* Of;
};
using DrawSteps = std::vector<DrawStep>;

// Adds the steps that draw the object and everything below it. A child with an Extent is a single step, which has steps
// of its own.
void ListDrawSteps(const Object& object, DrawSteps& steps);
// Adds the steps of an object with an Extent. The extents below it are ignored, since they are on the screen when it
// is.
void ListStepsWithin(const Object& object, DrawSteps& steps);

}  // namespace engine
