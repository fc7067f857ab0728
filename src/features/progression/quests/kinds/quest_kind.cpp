/*
 * Finds a quest kind by its exact name; if two share a name, the one registered first is found.
 */
#include "features/progression/quests/kinds/quest_kind.h"

#include <algorithm>

namespace game {

using namespace engine;

const QuestKind* FindQuestKind(std::string_view name) {
    const auto& kinds = Registered<QuestKind>();
    auto found = std::ranges::find(kinds, name, &QuestKind::Name);
    return found == kinds.end() ? nullptr : &*found;
}

}  // namespace game
