#pragma once

namespace engine {
class Object;
class Template;
}  // namespace engine

namespace game {

// Makes a copy of a template in the surroundings that it needs to be seen: UI on a canvas, things of the board before a
// camera that sees `worldHeight` units. The game doesn't run, so of its components only those stay that ask for no
// service.
engine::Object& PutOnStage(const engine::Template& source, float worldHeight);

}  // namespace game
