/*
 * Helpers for the quest kinds: they read id lists, match against them, and look for sources or
 * quests that still have something to do.
 */
#include "features/progression/quests/kinds/quest_extensions.h"

#include <algorithm>

#include "engine/strings/strings.h"
#include "save/config/world/quest_configs.h"
#include "simulation/components/producer_components.h"

namespace game {

using namespace engine;

QuestIds GetIDs(const QuestConfig& config) {
    return config.ExtraData.empty() ? QuestIds() : Split(config.ExtraData, ';');
}

bool ContainsOrEmpty(std::span<const std::string> ids, std::string_view id) {
    return ids.empty() || std::ranges::count(ids, id) > 0;
}

bool IsUsedUp(const GameEntity& source) {
    // A product source is judged by its own flag alone; the level and timer below matter only for
    // other sources.
    if (const auto* tree = source.Find<ProductSourceComponent>()) return tree->IsFinished;
    const auto* bush = source.Find<ResourceSourceComponent>();
    const auto* timer = source.Find<IUpdatableEntity>();
    return bush && timer && bush->IsOnLastLevel() && timer->IsFinished;
}

QuestLead LeadOfFirstOpen(const QuestList& quests, FunctionRef<bool(const Quest&)> fits) {
    for (const QuestPtr& quest : quests) {
        if (quest->IsFinished() || !fits(*quest)) continue;
        // An open quest without a lead doesn't end the search; the next one is tried.
        if (QuestLead lead = quest->Lead()) return lead;
    }
    return {};
}

}  // namespace game
