#pragma once

namespace engine {
class Object;
}

namespace game {

// One of a row of prizes springs up when their window has landed, each a moment after the one before it.
void PopUp(engine::Object& prize, int place);

}  // namespace game
