#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/component.h"

namespace engine {
class Animator;
class SpriteRenderer;
}  // namespace engine

namespace game {

// The mark on one cell below an entity.
class EntityBackView final : public engine::Component {
public:
    std::vector<engine::Ref<engine::SpriteRenderer>> Renderers;
    engine::Ref<engine::Animator> Animator;
    RECORD_FROM(engine::Component, EntityBackView, Renderers, Animator)

    void SetActiveState(bool isActive);
    // Also shows the mark, or hides it when isFront is false.
    void SetFront(bool isFront);
    // "Idle" hides the mark, every other key shows it.
    void PlayAnimation(std::string_view key);
};

}  // namespace game
