#include "features/progression/quests/kinds/quest_extensions.h"

#include <algorithm>

#include "engine/strings/strings.h"
#include "framework/utils/random_choice.h"
#include "save/config/world/quest_configs.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

QuestIds GetIDs(const QuestConfig& config) {
    return config.ExtraData.empty() ? QuestIds() : Split(config.ExtraData, ';');
}

bool ContainsOrEmpty(std::span<const std::string> ids, std::string_view id) {
    return ids.empty() || std::ranges::count(ids, id) > 0;
}

namespace {

bool IsBusy(const GameEntity& entity) {
    const auto* timer = entity.Find<IUpdatableEntity>();
    const auto* mine = entity.Find<SourceGeneratorComponent>();
    return entity.Availability() == ObjectAvailability::Obstructed || (timer && timer->IsActive) ||
           (mine && mine->IsOnTimeout);
}

EntityPtr RandomEntity(const GameState& state, EntityFilter fits) {
    Entities fitting = state.Entities;
    std::erase_if(fitting, [&](const EntityPtr& entity) { return !fits(*entity); });
    const EntityPtr* picked = PickAny(fitting);
    return picked ? *picked : nullptr;
}

}  // namespace

EntityPtr RandomUsable(const GameState& state, EntityFilter fits) {
    auto isUsable = [&](const GameEntity& entity) { return entity.IsAvailable() && fits(entity); };
    EntityPtr atRest =
        RandomEntity(state, [&](const GameEntity& entity) { return isUsable(entity) && !IsBusy(entity); });
    return atRest ? atRest : RandomEntity(state, isUsable);
}

bool IsUsedUp(const GameEntity& source) {
    if (const auto* tree = source.Find<ProductSourceComponent>()) return tree->IsFinished;
    const auto* bush = source.Find<ResourceSourceComponent>();
    const auto* timer = source.Find<IUpdatableEntity>();
    return bush && timer && bush->IsOnLastLevel() && timer->IsFinished;
}

size_t CountAwake(const GameState& state, std::string_view id) {
    return std::ranges::count_if(state.Entities, [id](const EntityPtr& entity) {
        return entity->Id() == id && entity->IsActive && entity->IsAvailable();
    });
}

QuestLead LeadOfFirstOpen(const QuestList& quests, FunctionRef<bool(const Quest&)> fits) {
    for (const QuestPtr& quest : quests) {
        if (!quest->IsFinished() && fits(*quest)) return quest->Lead();
    }
    return {};
}

}  // namespace game
