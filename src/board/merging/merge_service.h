#pragma once

#include <string_view>

namespace game {

class IConfigManager;

inline constexpr size_t kSmallestMerge = 3;

struct MergeCount {
    int Results = 0;
    int Leftovers = 0;  // items of the group that remain

    bool operator==(const MergeCount&) const = default;
};

// Calculates the result of a merge: each five items give two, and three of the rest give one more.
class MergeService {
public:
    explicit MergeService(IConfigManager& configs) : _configs(configs) {}

    MergeCount CalculateEntityCount(int groupSize, std::string_view newId) const;

private:
    bool IsSingle(std::string_view id) const;

    const IConfigManager& _configs;
};

}  // namespace game
