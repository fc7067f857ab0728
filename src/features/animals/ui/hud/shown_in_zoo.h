#pragma once

#include "engine/scene/component.h"
#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

class PlayerDataProvider;

// Whenever its own object is shown, it shows the target in the zoo and hides it elsewhere.
class ShownInZoo final : public engine::Component {
public:
    void Construct(const PlayerDataProvider& player) { _player = &player; }

    RECORD_FROM(engine::Component, ShownInZoo, _target)

private:
    void OnEnabled() override;

    engine::Ref<engine::Object> _target;

    const PlayerDataProvider* _player = nullptr;
};

}  // namespace game
