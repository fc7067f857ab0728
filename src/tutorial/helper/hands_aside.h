#pragma once

#include <vector>

#include "engine/scene/ref.h"

namespace game {

class TutorialMarker;

// While a hand shows what the player has asked for, those of lessons are hidden: he looks at one.
class HandsAside {
public:
    HandsAside() = default;
    HandsAside(const HandsAside&) = delete;
    ~HandsAside();

    void Hide(const std::vector<engine::Ref<TutorialMarker>>& hands);

private:
    std::vector<engine::Ref<TutorialMarker>> _hidden;
};

}  // namespace game
