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

// Makes a copy of a template in the surroundings that it needs to be seen: UI on a canvas, things of the board before a
// camera that sees `worldHeight` units. The game doesn't run, so of its components only those stay that ask for no
// service, and the samples stand in for all view models.
engine::Object& PutOnStage(const engine::Template& source, float worldHeight, const Samples& samples);

}  // namespace game
