#include "features/progression/quests/kinds/quest_extensions.h"

#include <algorithm>

#include "engine/strings/strings.h"
#include "framework/utils/random_choice.h"
#include "save/config/world/quest_configs.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

QuestIds GetIDs(const QuestConfig& config) {
    return config.ExtraData.empty() ? QuestIds() : Split(config.ExtraData, ';');
}

bool ContainsOrEmpty(std::span<const std::string> ids, std::string_view id) {
    return ids.empty() || std::ranges::count(ids, id) > 0;
}

EntityPtr RandomEntity(const GameState& state, EntityFilter fits) {
    Entities fitting = state.Entities;
    std::erase_if(fitting, [&](const EntityPtr& entity) { return !fits(*entity); });
    const EntityPtr* picked = PickAny(fitting);
    return picked ? *picked : nullptr;
}

EntityPtr RandomEntityAvailableFirst(const GameState& state, EntityFilter fits) {
    EntityPtr found =
        RandomEntity(state, [&](const GameEntity& entity) { return entity.IsAvailable() && fits(entity); });
    return found ? found : RandomEntity(state, fits);
}

}  // namespace game
