#pragma once

namespace engine {
class Container;
}

namespace game {

// Story, daily, weekly and bootcamp quests.
void InstallQuests(engine::Container& container);

}  // namespace game
