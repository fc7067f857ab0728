#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/math/rect.h"
#include "runner/touches/thumb.h"
#include "simulation/entities/entity_ptr.h"

class Scenario;
namespace engine {
class Object;
}

// Finds things to touch in the running game.

Target AreaTarget(engine::Rect area);
// The control that gets a tap at this point; null if the board gets it.
const engine::Object* ControlAt(engine::Vector2 point);
// The control or the cell that gets a touch at this point.
Target TargetAt(Scenario& scenario, engine::Vector2 middle);
// A point where a finger meets the thing; none if something covers it. Reach moves the view there, FindInView doesn't.
std::optional<Target> Reach(Scenario& scenario, const game::GameEntity& thing);
std::optional<Target> FindInView(Scenario& scenario, const game::GameEntity& thing);
std::optional<Target> FreeCellNear(Scenario& scenario, engine::Vector2Int cell,
                                   std::initializer_list<int> distances = {2, 3, 4});

// All things that a player can tap or drag; and one of each kind, in a fixed random order.
game::Entities UsableThings(Scenario& scenario);
game::Entities KindsOfThings(Scenario& scenario);
std::string NameOf(const game::GameEntity& thing);

// A button that hangs over the board.
struct Sign {
    std::string Name;
    Target Place;
    const game::GameEntity* Owner = nullptr;
};
// Calls `visit` for each sign until it returns false.
void ForEachSign(Scenario& scenario, const std::function<bool(const Sign& sign)>& visit);

// The panel that a tap on a thing opens, where it comes to rest.
struct Panel {
    engine::Rect Body, Button;
    std::string Words;  // of its main button
};
std::optional<Panel> PanelOf(Scenario& scenario, const Target& thing);
// Where the object of that name is after these gestures; none if it isn't shown then.
std::optional<Target> FindAfter(Scenario& scenario, const Gestures& gestures, const std::string& name);
