#include "ui/hud/game_ui_initializer.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::GameUIInitializer)

namespace game {

void GameUIInitializer::Initialize() {
    for (auto* part : Owner().AllBelow<IGameUIInitializable>(true)) part->Init();
}

void GameUIInitializer::Release() {
    for (auto* part : Owner().AllBelow<IGameUIReleasable>(true)) part->Release();
}

}  // namespace game
