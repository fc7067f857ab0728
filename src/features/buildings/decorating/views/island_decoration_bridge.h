#pragma once

#include <string>
#include <string_view>

#include "engine/scene/ref.h"
#include "simulation/views/level_object_view.h"

namespace engine {
class Animator;
}

namespace game {

class GameState;
class MapController;

// A bridge that appears when its area is unlocked. The animation "StablesBridge" builds it, and calls OnShowed at its
// end.
class IslandDecorationBridge final : public LevelObjectView {
public:
    static constexpr std::string_view ShowAnimationName = "StablesBridge";

    int AreaIndex = 0;
    bool Showed = false;

    void Construct(GameState& state, MapController& map);

    std::string Id() const override { return _id; }
    void Init() override;
    void Show();
    void OnShowed() { Showed = true; }

    RECORD_FROM(LevelObjectView, IslandDecorationBridge, _id, AreaIndex, _animator)

private:
    void OnCleanup() override;

    std::string _id;
    engine::Ref<engine::Animator> _animator;

    GameState* _state = nullptr;
    MapController* _map = nullptr;
};

}  // namespace game
