#pragma once

#include <vector>

#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

// While a hand shows what the player has asked for, those of lessons are hidden: he looks at one.
class HandsAside {
public:
    HandsAside() = default;
    HandsAside(const HandsAside&) = delete;
    ~HandsAside();

    void Hide(engine::Object& hand);

private:
    std::vector<engine::Ref<engine::Object>> _hidden;
};

}  // namespace game
