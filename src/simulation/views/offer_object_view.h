#pragma once

#include "engine/scene/component.h"
#include "engine/tasks/task.h"

namespace engine {
class Animator;
class SpriteRenderer;
}  // namespace engine

namespace game {

class IConfigManager;
struct EntityOfferConfig;

// The view of a board offer: a single item that flies over the board.
class OfferObjectView final : public engine::Component {
public:
    // How large the item's picture is on its longer side, in hundredths of a world unit.
    static constexpr float kOneCellSize = 170;
    static constexpr float kSeveralCellSize = 240;

    engine::Ref<engine::SpriteRenderer> EntityRenderer;
    engine::Ref<engine::Animator> MainAnimator;
    engine::Ref<engine::Animator> EntityAnimator;
    engine::Ref<engine::Object> EntityTransform;
    RECORD_FROM(engine::Component, OfferObjectView, EntityRenderer, MainAnimator, EntityAnimator, EntityTransform)

    const EntityOfferConfig* OfferConfig = nullptr;
    float Lifetime = 0;

    void Construct(IConfigManager& configs) { _configs = &configs; }

    engine::Task<> SetOfferData(const EntityOfferConfig* offer);
    // Plays an animation, which calls OnDestroyCallback at its end.
    void SelfDestroy();
    void OnDestroyCallback();

private:
    IConfigManager* _configs = nullptr;
};

}  // namespace game
