#pragma once

namespace engine {
class Object;
}

namespace game {

// The prizes in a row appear one after another when their window has opened. "place" is the prize's place in the row.
void PopUp(engine::Object& prize, int place);

}  // namespace game
