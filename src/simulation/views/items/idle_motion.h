#pragma once

#include <string>

#include "engine/math/range.h"
#include "engine/scene/component.h"

namespace game {

// Stands beside an entity's visual, and lets it move now and then while it can be seen. Nothing is redrawn between two
// movements.
class IdleMotion final : public engine::Component {
public:
    std::string State;                 // a state in content/animators/item.xml
    engine::FloatRange Pause{10, 24};  // seconds
    RECORD_FROM(engine::Component, IdleMotion, State, Pause)

private:
    void OnStarted() override;
    void StirAfter(float seconds);
    void Stir();
};

}  // namespace game
