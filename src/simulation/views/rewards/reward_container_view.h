#pragma once

#include <string>
#include <vector>

#include "engine/scene/template.h"

namespace game {

class IConfigManager;
class RewardIconView;
struct RewardObject;
struct RewardObjectSystemSettings;

// Lays out what a reward object holds: an icon for each unit, as far as the places of its settings reach.
class RewardContainerView final : public engine::Component {
public:
    // This icon stands behind the others.
    static constexpr size_t kCustomChildIndex = 2;

    engine::Ref<engine::Object> RewardsParent;
    engine::TemplateRef IconViewTemplate;
    RECORD_FROM(engine::Component, RewardContainerView, RewardsParent, IconViewTemplate)

    void Construct(RewardObjectSystemSettings& settings, IConfigManager& configs);

    void SpawnRewards(const RewardObject& object);
    void ClearRewardsView();

    // That of the first icon; zero without icons.
    engine::Vector3 RewardIconsScale() const;
    void SetRewardIconsScale(engine::Vector3 scale);

private:
    void AddIcon(const std::string& path, engine::Vector2 position);

    const RewardObjectSystemSettings* _settings = nullptr;
    IConfigManager* _configs = nullptr;
    std::vector<engine::Ref<RewardIconView>> _spawnedRewardIcons;
};

}  // namespace game
