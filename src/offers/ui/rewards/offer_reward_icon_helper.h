#pragma once

#include <optional>
#include <string>
#include <vector>

namespace game {

class IconHelperService;
class RewardProcessor;

// Pictures that stand in for those of some rewards. The lists run side by side; "-" overrides nothing.
struct IconOverrideSource {
    std::vector<std::string> OverrideIcons;
    std::vector<std::string> RewardIds;
};

// The picture of a reward. The source may be null.
class OfferRewardIconHelper {
public:
    OfferRewardIconHelper(IconHelperService& icons, RewardProcessor& rewards) : _icons(icons), _rewards(rewards) {}

    // These two resolve a placeholder first.
    std::string GetIconPath(const std::string& rewardId) const;
    std::string GetStackIconPath(const std::string& rewardId) const;

    std::string GetIconPath(const IconOverrideSource* source, const std::string& rewardId, size_t position) const;
    // With a source, of the reward that it lists there.
    std::string GetStackIconPath(const IconOverrideSource* source, const std::string& rewardId, size_t position) const;
    static std::optional<std::string> TryGetOverrideIcon(const IconOverrideSource* source, size_t position);

private:
    const IconHelperService& _icons;
    RewardProcessor& _rewards;
};

}  // namespace game
