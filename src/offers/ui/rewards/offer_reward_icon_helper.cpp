#include "offers/ui/rewards/offer_reward_icon_helper.h"

#include "economy/rewards/reward_processor.h"
#include "ui/icons/icon_helper_service.h"

namespace game {

using namespace engine;

std::string OfferRewardIconHelper::GetIconPath(const std::string& rewardId) const {
    return _icons.GetIconPath(_rewards.PreProcessRewards(rewardId), IconType::Normal);
}

std::string OfferRewardIconHelper::GetStackIconPath(const std::string& rewardId) const {
    return _icons.GetIconPath(_rewards.PreProcessRewards(rewardId), IconType::Stack);
}

std::string OfferRewardIconHelper::GetIconPath(const IconOverrideSource* source, const std::string& rewardId,
                                               size_t position) const {
    if (auto own = TryGetOverrideIcon(source, position)) return *own;
    return _icons.GetIconPath(rewardId, IconType::Normal);
}

std::string OfferRewardIconHelper::GetStackIconPath(const IconOverrideSource* source, const std::string& rewardId,
                                                    size_t position) const {
    if (auto own = TryGetOverrideIcon(source, position)) return *own;
    return _icons.GetIconPath(source ? source->RewardIds.at(position) : rewardId, IconType::Stack);
}

std::optional<std::string> OfferRewardIconHelper::TryGetOverrideIcon(const IconOverrideSource* source,
                                                                     size_t position) {
    if (!source || position >= source->OverrideIcons.size() || source->OverrideIcons[position] == "-")
        return std::nullopt;
    return source->OverrideIcons[position];
}

}  // namespace game
