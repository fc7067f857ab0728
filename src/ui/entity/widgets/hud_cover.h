#pragma once

#include "engine/collections/function_ref.h"
#include "engine/math/rect.h"
#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

class GameUIViewModel;

// Which parts of the screen the HUD covers now, in pixels: its columns and rows of buttons.
class HudCover {
public:
    void Init(GameUIViewModel& gameUI);
    void ForEach(engine::FunctionRef<void(const engine::Rect&)> visit) const;

private:
    engine::Ref<engine::Object> _panels;
};

}  // namespace game
