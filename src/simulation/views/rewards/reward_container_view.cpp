/*
 * Turns a reward object's entries into icons, placed by the settings for its view type. Each spawn
 * replaces the icons of the one before. The list of icons refers to children of RewardsParent, so
 * both are emptied together, and the scale methods work on that list. Construct must come before
 * the first spawn.
 */
#include "simulation/views/rewards/reward_container_view.h"

#include <span>
#include <stdexcept>

#include "economy/reward_objects/reward_object_system_settings.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/rewards/reward_icon_view.h"

DEFINE_COMPONENT(game::RewardContainerView)

namespace game {

using namespace engine;

void RewardContainerView::Construct(RewardObjectSystemSettings& settings, IConfigManager& configs) {
    _settings = &settings;
    _configs = &configs;
}

void RewardContainerView::SpawnRewards(const RewardObject& object) {
    const RewardObjectSettings* look = _settings->GetSettingsByType(object.ViewType);
    // Thrown before anything is cleared, so the icons shown until now stay.
    if (!look) throw std::logic_error("RewardObjectSystemSettings has no DefaultSettings.");
    ClearRewardsView();

    // One entry with amount 1 gets the single position; one entry with amount 2, or two entries,
    // use the list of positions.
    const bool isSingle = object.Rewards.size() == 1 && object.Rewards[0].Amount == 1;
    const auto places = isSingle ? std::span(&look->SingleRewardPosition, 1) : std::span(look->RewardPositions);
    size_t used = 0;
    for (const RewardEntry& reward : object.Rewards) {
        // Places are filled in the order of the entries. With four places and amounts 3 and 2, the
        // first entry gets three icons, the second gets one, and its last unit isn't shown.
        for (int unit = 0; unit < reward.Amount && used < places.size(); ++unit) {
            const auto* config = _configs->Get<GameEntityConfig>(reward.ResourceID);
            // An unknown id takes no place, so the next entry moves up.
            if (!config) {
                LogInfo("Can't find reward with id " + reward.ResourceID);
                continue;
            }
            if (!config->IconPath.empty()) AddIcon(config->IconPath, places[used]);
            // Counted even when the config has no icon path, which leaves that place empty.
            ++used;
        }
    }
    // Needs at least three icons. The index counts icons made, not places, so an empty place
    // before it shifts the choice.
    if (_spawnedRewardIcons.size() > kCustomChildIndex) _spawnedRewardIcons[kCustomChildIndex]->Owner().MoveToFirst();
}

void RewardContainerView::AddIcon(const std::string& path, Vector2 position) {
    auto& icon = IconViewTemplate->CopyAs<RewardIconView>({.Parent = &*RewardsParent});
    icon.Owner().SetLayerOfTree(RewardsParent->DrawLayer);
    icon.Owner().SetLocalPosition({position.X, position.Y, 0});
    icon.SetSprite(SpriteRef(path));
    _spawnedRewardIcons.emplace_back(icon);
}

void RewardContainerView::ClearRewardsView() {
    RewardsParent->DestroyChildren();
    _spawnedRewardIcons.clear();
}

Vector3 RewardContainerView::RewardIconsScale() const {
    return _spawnedRewardIcons.empty() ? Vector3{} : _spawnedRewardIcons.front()->Owner().LocalScale();
}

void RewardContainerView::SetRewardIconsScale(Vector3 scale) {
    for (const auto& icon : _spawnedRewardIcons) icon->Owner().SetLocalScale(scale);
}

}  // namespace game
