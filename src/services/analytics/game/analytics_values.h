#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/time/date_time.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"

// How all events write their values.
namespace game::analytics {

inline constexpr std::string_view kArrayDataDelimiter = "/";

// Gives "wood/stone" for ids, and "3/1" for amounts.
std::string Listed(std::span<const std::string> ids);
std::string Listed(std::span<const int> amounts);
std::string ListedIds(std::span<const RewardEntry> entries);
std::string ListedAmounts(std::span<const RewardEntry> entries);
// Gives "wood:3/stone:1". If one of two lists is shorter, the rest of the other is ignored.
std::string Paired(std::span<const RewardEntry> entries, std::string_view delimiter = kArrayDataDelimiter);
std::string Paired(std::span<const std::string> ids, std::span<const int> amounts,
                   std::string_view delimiter = kArrayDataDelimiter);
// Gives "2024-05-17".
std::string Day(engine::DateTime date);

// Entities with the same id.
struct Group {
    const GameEntity* First;
    int Count = 0;
    bool AreAllActive = true;
};
// In the order in which the ids first appear.
std::vector<Group> Grouped(std::span<const EntityPtr> entities, engine::FunctionRef<bool(const GameEntity&)> counts);
std::vector<Group> Grouped(std::span<const EntityPtr> entities);

}  // namespace game::analytics
