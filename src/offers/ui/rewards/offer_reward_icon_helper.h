#pragma once

#include <optional>
#include <string>
#include <vector>

namespace game {

class IconHelperService;
class RewardProcessor;

// Other pictures for some rewards. The lists belong together by index; "-" keeps the usual picture.
struct IconOverrideSource {
    std::vector<std::string> OverrideIcons;
    std::vector<std::string> RewardIds;
};

// The picture of a reward. The source may be null.
class OfferRewardIconHelper {
public:
    OfferRewardIconHelper(IconHelperService& icons, RewardProcessor& rewards) : _icons(icons), _rewards(rewards) {}

    // These two resolve placeholders.
    std::string GetIconPath(const std::string& rewardId) const;
    std::string GetStackIconPath(const std::string& rewardId) const;

    std::string GetIconPath(const IconOverrideSource* source, const std::string& rewardId, size_t position) const;
    // If the source has an entry at this position, the picture of the reward named there.
    std::string GetStackIconPath(const IconOverrideSource* source, const std::string& rewardId, size_t position) const;
    static std::optional<std::string> TryGetOverrideIcon(const IconOverrideSource* source, size_t position);

private:
    const IconHelperService& _icons;
    RewardProcessor& _rewards;
};

}  // namespace game
