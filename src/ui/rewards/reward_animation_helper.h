/*
 * Offers one call for a single reward and templates for whole lists, which all end in the two
 * calls for a single reward. The type of the gift picks between those two: a window's controller
 * or a shared reward object. Lists may come as reward entries or as ids with amounts, from one
 * shared place or from a place for each reward.
 */
#pragma once

#include <memory>
#include <span>
#include <string>

#include "engine/log/log.h"
#include "framework/rewards/reward_entry.h"
#include "ui/flights/flight_point.h"

namespace game {

class BoosterAnimationHelper;
class GameState;
class IConfigManager;
class MapLevelDataProvider;
class RewardObjectUIController;
class RewardProcessor;
class UIAnimationsManager;
struct RewardObject;

// Lets granted rewards fly out of a window, each to its place: a counter, the travel button, or the gift. The gift is a
// window's RewardObjectUIController, or a reward object that goes directly to the board. It may be null when no reward
// needs it.
class RewardAnimationHelper {
public:
    // The helper keeps references to everything it is given, so all of these must outlive it.
    RewardAnimationHelper(IConfigManager& configs, GameState& state, UIAnimationsManager& flights,
                          RewardProcessor& rewards, BoosterAnimationHelper& boosters, MapLevelDataProvider& mapLevel)
        : _configs(configs),
          _state(state),
          _flights(flights),
          _rewards(rewards),
          _boosters(boosters),
          _mapLevel(mapLevel) {}

    void PlayRewardClaimAnimation(FlightPoint source, RewardObjectUIController* gift, const std::string& id,
                                  int amount);
    void PlayRewardClaimAnimation(FlightPoint source, const std::shared_ptr<RewardObject>& gift, const std::string& id,
                                  int amount);

    // Gift is deduced, so that the same loop serves both kinds of gift.
    template <class Gift>
    void PlayRewardClaimAnimation(FlightPoint source, const Gift& gift, std::span<const RewardEntry> rewards) {
        for (const RewardEntry& reward : rewards)
            PlayRewardClaimAnimation(source, gift, reward.ResourceID, reward.Amount);
    }
    template <class Gift>
    void PlayRewardClaimAnimation(FlightPoint source, const Gift& gift, std::span<const std::string> ids,
                                  std::span<const int> amounts) {
        // The single place is repeated for each id. The temporary vector lives until the call
        // returns, so the span over it stays valid.
        PlayRewardClaimAnimation(std::vector<FlightPoint>(ids.size(), source), gift, ids, amounts);
    }
    template <class Gift>
    void PlayRewardClaimAnimation(std::span<const FlightPoint> sources, const Gift& gift,
                                  std::span<const std::string> ids, std::span<const int> amounts) {
        for (size_t i = 0; i < ids.size(); ++i) {
            // The ids set the length. With three ids and two amounts, the first two rewards fly
            // and the third is only logged; surplus places or amounts are ignored.
            if (i < sources.size() && i < amounts.size()) {
                PlayRewardClaimAnimation(sources[i], gift, ids[i], amounts[i]);
            } else {
                engine::LogError("The reward " + ids[i] + " has no amount or no place to fly from");
            }
        }
    }

private:
    // Each of these returns true when it has taken the reward, and false when it has done nothing
    // and the next one may try.
    bool TrySendCurrency(FlightPoint source, const std::string& id, int amount);
    bool TryPlayBooster(FlightPoint source, const std::string& id);
    bool TrySendToOtherMap(FlightPoint source, const std::string& id);

    const IConfigManager& _configs;
    GameState& _state;
    UIAnimationsManager& _flights;
    RewardProcessor& _rewards;
    BoosterAnimationHelper& _boosters;
    // Its level is read at each call, so the check for other maps follows the current one.
    MapLevelDataProvider& _mapLevel;
};

}  // namespace game
