#pragma once

namespace engine {
class Container;
}

namespace game {

// The season's pass.
void InstallBattlePass(engine::Container& container);

}  // namespace game
