#pragma once

#include <string>
#include <utility>
#include <vector>

namespace engine {
class Object;
class Template;
}  // namespace engine

namespace game {

// Bound names and their values.
using Samples = std::vector<std::pair<std::string, std::string>>;

// Creates a copy of a template in suitable surroundings: UI on a canvas, things of the board in front of a camera that
// sees `worldHeight` units. Since the game doesn't run, only components that need no service are kept, and the samples
// replace all view models.
engine::Object& PutOnStage(const engine::Template& source, float worldHeight, const Samples& samples);

}  // namespace game
