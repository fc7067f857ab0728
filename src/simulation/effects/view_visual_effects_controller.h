#pragma once

#include <string_view>

#include "engine/scene/component.h"

namespace engine {
class Animator;
}

namespace game {

class GameEntityView;
class MaterialAnimator;
class TrailController;

enum class ViewEffect { Move };

// How requests and features play the animations of an entity's view (content/animators/item.xml).
class ViewVisualEffectsController final : public engine::Component {
public:
    engine::Ref<GameEntityView> View;
    engine::Ref<game::MaterialAnimator> MaterialAnimator;
    engine::Ref<TrailController> MoveTrail;
    RECORD_FROM(engine::Component, ViewVisualEffectsController, View, MaterialAnimator, MoveTrail)

    void PlayAnimation(std::string_view trigger);
    // Starts a state at once, without a cross-fade.
    void ForcePlay(std::string_view state);
    void SetParameter(std::string_view name, float value);
    // From now on it shimmers while it lies on the board.
    void StartLightIdle();
    void SetEffect(ViewEffect effect, bool isOn);

    // For animations: 1 shows the marks below the entity, any other value hides them. An obstructed entity keeps its
    // own marks.
    void SetBackState(int value);

private:
    void OnStarted() override;
    engine::Animator& WokenAnimator() const;
};

}  // namespace game
