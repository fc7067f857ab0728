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

// What somebody reads on the screen who knows nothing of the game.

struct SeenButton {
    std::string Words;       // "Make 5"
    engine::Vector2 Middle;  // on the screen
    bool IsMain = false;     // green: what its window wants of him
    bool CostsGems = false;
};

struct SeenHand {
    engine::Vector2 From;               // on the screen
    std::optional<engine::Vector2> To;  // of a drag
    // The same of a drag over the board, in the world.
    engine::Vector3 PickedUp, Dropped;
    game::EntityPtr Item;  // that it points at, if any
    bool IsOnBoard = false;
    std::string Place;  // "flower_1 at 9 4", "Orders/…/Make"
};

// All that is written below it, top to bottom.
std::string WordsOn(const engine::Object& place);
// The buttons that work, in the same order.
std::vector<SeenButton> ButtonsOn(const engine::Object& place);
// That would take a tap there; one without a word, a price or a place if there is none.
SeenButton ButtonAt(engine::Vector2 point);
// Over the board.
bool FloatsSomethingAt(engine::Vector2 point);
// The bubble that a tap has opened over the board, or null.
const engine::Object* OpenBubble();
// The window that covers all others, or null.
const engine::Object* TopWindow(const ScriptedPlayer& hands);
// A lesson's balloon.
std::string SpokenWords();
// What the game answers to a tap in vain.
std::string ToastedWords();
// The pictures beside it.
std::vector<std::string> ToastedPictures();
// The seconds of a clock such as 00:50 among the words.
std::optional<float> ClockAmong(std::string_view words);
// A pointing hand that nothing covers, whoever shows it. The view goes to it.
std::optional<SeenHand> FindHand(ScriptedPlayer& hands,
                                 const std::function<bool(const std::string& place)>& isNews = {});
