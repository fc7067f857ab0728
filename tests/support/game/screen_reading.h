#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/vector.h"
#include "simulation/entities/entity_ptr.h"

class ScriptedPlayer;
namespace engine {
class Object;
}

// Reads from the screen what somebody can see who doesn't know the game.

struct SeenButton {
    std::string Words;       // "Make 5"
    engine::Vector2 Middle;  // on the screen
    bool IsMain = false;     // green: the button that its window asks him to press
    bool CostsGems = false;
};

struct SeenHand {
    engine::Vector2 From;               // on the screen
    std::optional<engine::Vector2> To;  // of a drag
    // The same for a drag over the board, in world coordinates.
    engine::Vector3 PickedUp, Dropped;
    game::EntityPtr Item;  // the item at which it points, if any
    bool IsOnBoard = false;
    std::string Place;  // "flower_1 at 9 4", "Orders/…/Make"
};

// All visible texts below this object, from top to bottom.
std::string WordsOn(const engine::Object& place);
// The buttons that work, in the same order.
std::vector<SeenButton> ButtonsOn(const engine::Object& place);
// The button that would get a tap at this point. Without words, price and place if there is none.
SeenButton ButtonAt(engine::Vector2 point);
// Whether something floats over the board at this point.
bool FloatsSomethingAt(engine::Vector2 point);
// The bubble that a tap has opened over the board, or null.
const engine::Object* OpenBubble();
// The window that covers all others, or null.
const engine::Object* TopWindow(const ScriptedPlayer& hands);
// A lesson's balloon.
std::string SpokenWords();
// The message that the game shows after a tap without success.
std::string ToastedWords();
// The pictures beside that message.
std::vector<std::string> ToastedPictures();
// The seconds of a clock such as 00:50 among the words.
std::optional<float> ClockAmong(std::string_view words);
// A pointing hand that isn't covered, whoever shows it. Moves the view to it.
std::optional<SeenHand> FindHand(ScriptedPlayer& hands,
                                 const std::function<bool(const std::string& place)>& isNews = {});
