#pragma once

#include <string>
#include <vector>

#include "engine/scene/template.h"

namespace game {

class IConfigManager;
class RewardIconView;
struct RewardObject;
struct RewardObjectSystemSettings;

// Shows the content of a reward object: an icon for each unit, as long as the settings have places.
class RewardContainerView final : public engine::Component {
public:
    // The icon at this index is drawn behind the others.
    static constexpr size_t kCustomChildIndex = 2;

    engine::Ref<engine::Object> RewardsParent;
    engine::TemplateRef IconViewTemplate;
    RECORD_FROM(engine::Component, RewardContainerView, RewardsParent, IconViewTemplate)

    void Construct(RewardObjectSystemSettings& settings, IConfigManager& configs);

    void SpawnRewards(const RewardObject& object);
    void ClearRewardsView();

    // The scale of the first icon; zero when there are none.
    engine::Vector3 RewardIconsScale() const;
    void SetRewardIconsScale(engine::Vector3 scale);

private:
    void AddIcon(const std::string& path, engine::Vector2 position);

    const RewardObjectSystemSettings* _settings = nullptr;
    IConfigManager* _configs = nullptr;
    std::vector<engine::Ref<RewardIconView>> _spawnedRewardIcons;
};

}  // namespace game
