#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace game {

// On a hand that shows what the player has asked for: those of lessons are hidden until it goes. He looks at one.
class HandsAside final : public engine::Component {
public:
    void Hide(engine::Object& hand);

private:
    void OnDestroyed() override;

    std::vector<engine::Ref<engine::Object>> _hidden;
};

}  // namespace game
