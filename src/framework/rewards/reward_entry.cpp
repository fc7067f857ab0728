/*
 * Builds lists of rewards from parallel lists of ids and amounts, where equal positions belong
 * together. The ways in differ in strictness: RewardEntryUtils logs unequal lengths and adds
 * nothing, while CombineResources throws when values are missing and ignores extra ones.
 */
#include "framework/rewards/reward_entry.h"

#include <algorithm>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"

DEFINE_NAMED_RECORD(game::RewardEntry, "Misc.RewardEntry")
DEFINE_NAMED_RECORD(game::ExtendedRewardEntry, "Misc.ExtendedRewardEntry")
DEFINE_NAMED_RECORD(game::CollectableRewardEntry, "Misc.CollectableRewardEntry")

namespace game {

using namespace engine;

std::string RewardEntry::ToText() const { return Format("Id: {0}; Amount: {1}", ResourceID, Amount); }

RewardEntries RewardEntryUtils::CreateList(std::span<const std::string> rewardIds, std::span<const int> rewardAmounts) {
    RewardEntries rewards;
    rewards.reserve(rewardIds.size());
    PopulateList(rewards, rewardIds, rewardAmounts);
    return rewards;
}

void RewardEntryUtils::PopulateList(RewardEntries& rewards, std::span<const std::string> rewardIds,
                                    std::span<const int> rewardAmounts) {
    if (rewardIds.size() != rewardAmounts.size()) {
        LogError(Format("Reward counts not equal: rewardIDs={0}, rewardAmounts={1}", rewardIds.size(),
                        rewardAmounts.size()));
        // CreateList then returns an empty list, and a list given to PopulateList keeps the
        // entries it had.
        return;
    }
    for (size_t i = 0; i < rewardIds.size(); ++i) rewards.emplace_back(rewardIds[i], rewardAmounts[i]);
}

RewardEntries CombineResources(std::span<const std::string> resourceIds, std::span<const int> resourceValues) {
    if (resourceValues.size() < resourceIds.size()) {
        // With 3 ids and 2 values, resourceIds[2] is the first one without a value, and the
        // message names it.
        throw std::out_of_range(Format("the resource \"{0}\" has no value", resourceIds[resourceValues.size()]));
    }
    // Cut to the number of ids, the values always pass the length check in PopulateList.
    return RewardEntryUtils::CreateList(resourceIds, resourceValues.first(resourceIds.size()));
}

bool IsToolsCollection(std::span<const RewardEntry> rewards) {
    static constexpr std::string_view kTools[] = {"tool_axe",  "tool_hammer", "tool_pliers",
                                                  "tool_rake", "tool_saw",    "tool_shovel"};
    // An empty list gives true as well, since all_of holds for no elements.
    return std::ranges::all_of(rewards, [](const RewardEntry& entry) {
        return std::ranges::find(kTools, entry.ResourceID) != std::end(kTools);
    });
}

}  // namespace game
