#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/time/date_time.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"

// The forms in which all events write their values.
namespace game::analytics {

inline constexpr std::string_view kArrayDataDelimiter = "/";

// "wood/stone" and "3/1"
std::string Listed(std::span<const std::string> ids);
std::string Listed(std::span<const int> amounts);
std::string ListedIds(std::span<const RewardEntry> entries);
std::string ListedAmounts(std::span<const RewardEntry> entries);
// "wood:3/stone:1"; of two lists the shorter one ends it.
std::string Paired(std::span<const RewardEntry> entries, std::string_view delimiter = kArrayDataDelimiter);
std::string Paired(std::span<const std::string> ids, std::span<const int> amounts,
                   std::string_view delimiter = kArrayDataDelimiter);
// "2024-05-17"
std::string Day(engine::DateTime date);

// Entities of one id.
struct Group {
    const GameEntity* First;
    int Count = 0;
    bool AreAllActive = true;
};
// In the order of first appearance.
std::vector<Group> Grouped(std::span<const EntityPtr> entities, engine::FunctionRef<bool(const GameEntity&)> counts);
std::vector<Group> Grouped(std::span<const EntityPtr> entities);

}  // namespace game::analytics
