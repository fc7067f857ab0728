#pragma once

#include <span>
#include <string>
#include <utility>
#include <vector>

#include "engine/records/describe.h"

namespace game {

// One resource and a quantity of it: what a reward grants, what something costs, what an entity holds.
//
// Entries are plain values, and each list belongs to one object. To change another object's list, take it by reference.
// There is no ==, since two entries with the same content are still two entries. Find and remove them by position.
struct RewardEntry {
    RewardEntry() = default;
    RewardEntry(std::string resourceId, int amount) : ResourceID(std::move(resourceId)), Amount(amount) {}
    // Virtual, so that a saved list of pointers can tell the derived entries apart.
    virtual ~RewardEntry() = default;
    RewardEntry(const RewardEntry&) = default;
    RewardEntry(RewardEntry&&) = default;
    RewardEntry& operator=(const RewardEntry&) = default;
    RewardEntry& operator=(RewardEntry&&) = default;

    std::string ResourceID;  // a currency, a tool, or the config id of a board item
    int Amount = 0;

    // "Id: Soft; Amount: 25"
    std::string ToText() const;

    RECORD(RewardEntry, ResourceID, Amount)
};

using RewardEntries = std::vector<RewardEntry>;

// Remembers the quantity that it started with.
struct ExtendedRewardEntry : RewardEntry {
    ExtendedRewardEntry() = default;
    ExtendedRewardEntry(std::string resourceId, int amount)
        : RewardEntry(std::move(resourceId), amount), MaxAmount(amount) {}
    explicit ExtendedRewardEntry(const RewardEntry& source) : RewardEntry(source), MaxAmount(source.Amount) {}

    int MaxAmount = 0;

    RECORD_FROM(RewardEntry, ExtendedRewardEntry, MaxAmount)
};

struct CollectableRewardEntry : RewardEntry {
    CollectableRewardEntry() = default;
    CollectableRewardEntry(std::string resourceId, int amount, bool isReceived = false)
        : RewardEntry(std::move(resourceId), amount), IsReceived(isReceived) {}

    bool IsReceived = false;

    RECORD_FROM(RewardEntry, CollectableRewardEntry, IsReceived)
};

// Combines ids and amounts in their order. Equal ids are never merged.
namespace RewardEntryUtils {
// For lists of different length, logs an error and returns nothing.
RewardEntries CreateList(std::span<const std::string> rewardIds, std::span<const int> rewardAmounts);
// The same, but adds the entries to the end of the list.
void PopulateList(RewardEntries& rewards, std::span<const std::string> rewardIds, std::span<const int> rewardAmounts);
}  // namespace RewardEntryUtils

// One entry per id. Surplus values are ignored; too few throw std::out_of_range.
RewardEntries CombineResources(std::span<const std::string> resourceIds, std::span<const int> resourceValues);

// Whether every entry is a tool; true for no entries.
bool IsToolsCollection(std::span<const RewardEntry> rewards);

}  // namespace game
