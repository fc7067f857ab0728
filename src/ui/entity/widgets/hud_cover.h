#pragma once

#include "engine/collections/function_ref.h"
#include "engine/math/rect.h"
#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

class GameUIViewModel;

// What the HUD covers of the screen at this moment: its columns and rows of buttons, in pixels.
class HudCover {
public:
    void Init(GameUIViewModel& gameUI);
    void ForEach(engine::FunctionRef<void(const engine::Rect&)> visit) const;

private:
    engine::Ref<engine::Object> _panels;
};

}  // namespace game
