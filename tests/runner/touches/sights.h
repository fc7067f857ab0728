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

// What there is to touch on a running game, as a player sees it.

Target AreaTarget(engine::Rect area);
// The control that takes a tap there, or what lies in its way; null on the board.
const engine::Object* ControlAt(engine::Vector2 point);
// Whatever takes a touch at that point.
Target TargetAt(Scenario& scenario, engine::Vector2 middle);
// What stands on the cell, where nothing covers it. The view goes there; it stays where it is for the second.
std::optional<Target> Reach(Scenario& scenario, const game::GameEntity& thing);
std::optional<Target> FindInView(Scenario& scenario, const game::GameEntity& thing);
std::optional<Target> FreeCellNear(Scenario& scenario, engine::Vector2Int cell);

// All that he could tap or drag; and one of each kind, from all over the map.
game::Entities UsableThings(Scenario& scenario);
game::Entities KindsOfThings(Scenario& scenario);
std::string NameOf(const game::GameEntity& thing);

// A button that hangs over the board.
struct Sign {
    std::string Name;
    Target Place;
    const game::GameEntity* Owner = nullptr;
};
// Until the visitor has enough and answers false.
void ForEachSign(Scenario& scenario, const std::function<bool(const Sign& sign)>& visit);

// What a tap on a thing opens, when it has come to rest.
struct Panel {
    engine::Rect Body, Button;
    std::string Words;  // of its main button
};
std::optional<Panel> PanelOf(Scenario& scenario, const Target& thing);
// Where that piece of a window is when he has made these gestures. None if it doesn't come.
std::optional<Target> FindAfter(Scenario& scenario, const Gestures& gestures, const std::string& name);
