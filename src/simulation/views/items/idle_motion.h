#pragma once

#include <string>

#include "engine/math/range.h"
#include "engine/scene/component.h"

namespace game {

// Beside an entity's visual: while it lies in sight, it stirs now and then. Between two motions nothing is redrawn.
class IdleMotion final : public engine::Component {
public:
    std::string State;                 // of content/animators/item.xml
    engine::FloatRange Pause{10, 24};  // seconds
    RECORD_FROM(engine::Component, IdleMotion, State, Pause)

private:
    void OnStarted() override;
    void StirAfter(float seconds);
    void Stir();
};

}  // namespace game
