/*
 * Turns lists, dates and entities into the short texts and counts that analytics events carry. The
 * list functions end in engine::Join, most of them through Joined, which first collects one text
 * for each index. Grouped folds entities with equal ids into one record, so that a caller can send
 * one event with a count instead of one for each entity.
 */
#include "services/analytics/game/analytics_values.h"

#include <algorithm>

#include "engine/strings/strings.h"
#include "engine/time/format_time.h"
#include "simulation/entities/game_entity.h"

namespace game::analytics {
namespace {

std::string Joined(size_t count, std::string_view delimiter, engine::FunctionRef<std::string(size_t)> textAt) {
    std::vector<std::string> texts;
    for (size_t i = 0; i < count; ++i) texts.push_back(textAt(i));
    return engine::Join(texts, delimiter);
}

}  // namespace

std::string Listed(std::span<const std::string> ids) { return engine::Join(ids, kArrayDataDelimiter); }

std::string Listed(std::span<const int> amounts) {
    return Joined(amounts.size(), kArrayDataDelimiter, [&](size_t i) { return std::to_string(amounts[i]); });
}

std::string ListedIds(std::span<const RewardEntry> entries) {
    return Joined(entries.size(), kArrayDataDelimiter, [&](size_t i) { return entries[i].ResourceID; });
}

std::string ListedAmounts(std::span<const RewardEntry> entries) {
    return Joined(entries.size(), kArrayDataDelimiter, [&](size_t i) { return std::to_string(entries[i].Amount); });
}

std::string Paired(std::span<const RewardEntry> entries, std::string_view delimiter) {
    return Joined(entries.size(), delimiter,
                  [&](size_t i) { return entries[i].ResourceID + ":" + std::to_string(entries[i].Amount); });
}

std::string Paired(std::span<const std::string> ids, std::span<const int> amounts, std::string_view delimiter) {
    // The smaller size keeps the index valid in both spans: three ids with two amounts give two
    // pairs.
    return Joined(std::min(ids.size(), amounts.size()), delimiter,
                  [&](size_t i) { return ids[i] + ":" + std::to_string(amounts[i]); });
}

std::string Day(engine::DateTime date) { return engine::FormatTime(date, "yyyy-MM-dd"); }

// The groups keep raw pointers into the given entities, so they must not outlive them. The
// pointers in the list must not be null, since each is dereferenced.
std::vector<Group> Grouped(std::span<const EntityPtr> entities, engine::FunctionRef<bool(const GameEntity&)> counts) {
    std::vector<Group> groups;
    for (const EntityPtr& entity : entities) {
        if (!counts(*entity)) continue;
        auto group =
            std::ranges::find_if(groups, [&](const Group& known) { return known.First->Id() == entity->Id(); });
        // Inserting may move the vector's storage, so the iterator is taken again from the result.
        // The new group starts at 0 and is counted just below: ids a, b, a give a with 2 and b
        // with 1.
        if (group == groups.end()) group = groups.insert(group, {entity.get()});
        ++group->Count;
        group->AreAllActive &= entity->IsActive;
    }
    return groups;
}

std::vector<Group> Grouped(std::span<const EntityPtr> entities) {
    return Grouped(entities, [](const GameEntity&) { return true; });
}

}  // namespace game::analytics
