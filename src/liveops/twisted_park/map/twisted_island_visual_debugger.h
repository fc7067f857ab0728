#pragma once

#include "engine/scene/component.h"

namespace engine {
class Container;
}

namespace game {

class GameState;
class TwistedIslandAnimator;
class TwistedIslandVisual;

// Tries out the park's looks by keyboard in a development build, with Shift held:
//   E heals the selected area, Q selects the next one, Y the first; R charms all areas, F heals them; P changes the
//   look of the borders, V puts them out; C lays the spell over the selected area again.
class TwistedIslandVisualDebugger final : public engine::Component, public engine::IUpdated {
public:
    void Construct(GameState& state, engine::Container& container);
    void PlayCleanTest();
    void OnUpdate() override;

    RECORD_FROM(engine::Component, TwistedIslandVisualDebugger, visual, animator, debugCleanStartPosition,
                debugCleanAreaIndex)

private:
    void SelectNext();
    void SetRadius(float radius);
    void CharmSelected();
    void ChangeLines();
    void PutOutLines();

    engine::Ref<TwistedIslandVisual> visual;
    engine::Ref<TwistedIslandAnimator> animator;
    engine::Ref<engine::Object> debugCleanStartPosition;
    int debugCleanAreaIndex = 0;

    const GameState* _state = nullptr;
};

}  // namespace game
