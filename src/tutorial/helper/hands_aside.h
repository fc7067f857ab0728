#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace game {

// Belongs to a hand that shows what the player has asked for. It hides the hands of lessons until that one is gone,
// because two hands would confuse him.
class HandsAside final : public engine::Component {
public:
    void Hide(engine::Object& hand);

private:
    void OnDestroyed() override;

    std::vector<engine::Ref<engine::Object>> _hidden;
};

}  // namespace game
