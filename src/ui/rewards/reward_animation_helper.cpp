/*
 * Decides by a chain of checks where a granted reward goes, and starts its flight there. The
 * config behind the id tells currencies, boosters and decorations apart, and the reward's maps
 * tell whether it belongs elsewhere. Only what no check takes reaches the gift, as a view in a
 * window or as an object for the board.
 */
#include "ui/rewards/reward_animation_helper.h"

#include "economy/reward_objects/gifts.h"
#include "economy/rewards/reward_processor.h"
#include "engine/scene/object.h"
#include "save/config/base_game_config.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/player_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/boosters/booster_animation_helper.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/rewards/reward_object_ui_controller.h"

namespace game {

using namespace engine;

namespace {

constexpr const char* kNoGift = "Can't spawn entity rewards - reward object controller is null";

}  // namespace

void RewardAnimationHelper::PlayRewardClaimAnimation(FlightPoint source, RewardObjectUIController* gift,
                                                     const std::string& id, int amount) {
    // The chain stops at the first helper that takes the reward, so it is sent once. A null gift
    // is an error only when none of them does.
    if (TrySendCurrency(source, id, amount) || TryPlayBooster(source, id) || TrySendToOtherMap(source, id)) return;
    if (dynamic_cast<const DecorationConfig*>(_configs.Get(id))) return;  // a decoration doesn't go into a gift
    if (!gift) return LogError(kNoGift);
    // The gift was left behind by a travel, and is on its own map already.
    if (!gift->View && !gift->CachedRewardObject) return;
    // A gift that is still cached gets its view before the rewards are sent to it.
    if (!gift->View) gift->CreateView();
    _flights.SendRewardsToRewardObject(source, *gift, {{id, amount}});
}

void RewardAnimationHelper::PlayRewardClaimAnimation(FlightPoint source, const std::shared_ptr<RewardObject>& gift,
                                                     const std::string& id, int amount) {
    if (TrySendCurrency(source, id, amount) || TrySendToOtherMap(source, id)) return;
    if (!gift) return LogError(kNoGift);
    ShowGift(_state, gift);
}

bool RewardAnimationHelper::TrySendCurrency(FlightPoint source, const std::string& id, int amount) {
    if (!dynamic_cast<const ResourceConfig*>(_configs.Get(id))) return false;
    _flights.SendCurrencyFromUI(source, id, amount).Forget();
    return true;
}

bool RewardAnimationHelper::TryPlayBooster(FlightPoint source, const std::string& id) {
    const auto* booster = dynamic_cast<const BoosterConfig*>(_configs.Get(id));
    // The cast gives null for an id that is no booster, so the pointer is used only after this
    // check.
    if (!BoosterAnimationHelper::IsInstantBooster(booster)) return false;
    _boosters.PlayRewardClaimAnimation(*booster, source, id);
    return true;
}

bool RewardAnimationHelper::TrySendToOtherMap(FlightPoint source, const std::string& id) {
    std::span<const std::string> maps = _rewards.GetEntityMaps(id);
    // An empty list means that no map is named for the reward, so it isn't sent away. With maps A
    // and B, it travels from map C but stays when the player is on B.
    if (maps.empty() || std::ranges::count(maps, _mapLevel.Data->LevelId) > 0) return false;
    _flights.SendRewardItemTravel(source, id).Forget();
    return true;
}

}  // namespace game
