#pragma once

#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/tasks/task.h"
#include "ui/counters/shown_wallet.h"
#include "ui/flights/flight_point.h"
#include "ui/rewards/reward_view_model_behaviour.h"

namespace game {

class MapLevelDataProvider;
class RewardAnimationHelper;
class RewardObjectUIController;
class UIAnimationsManager;
struct RewardObject;

// Lets a window's rewards fly off one after another. Each starts where its tile is at the time of the call. They
// continue after the window has closed. The reward object contains the board items, and may be null when there are
// none.
class PopupRewardsAnimator : public engine::Component {
public:
    void Construct(UIAnimationsManager& flights, RewardAnimationHelper& rewardAnimationHelper,
                   MapLevelDataProvider& mapLevel);

    // For rewards that were paid before the window opened: the counters change when these have flown off.
    ShownWallet::Withheld PaidBefore;

    engine::Task<> PlayRewardsFlight(std::span<const engine::Ref<RewardViewModelBehaviour>> tiles,
                                     std::shared_ptr<RewardObject> rewardObject);
    // Pauses only after currencies. If there is an item but no reward object, it stops there.
    engine::Task<> PlayRewardsFlight(std::span<const engine::Ref<ShipRewardViewModelBehaviour>> tiles,
                                     std::shared_ptr<RewardObject> rewardObject);

    RECORD_FROM(engine::Component, PopupRewardsAnimator, _rewardObjectUIController, duration)

private:
    void OnDisabled() override { PaidBefore = {}; }

    struct Departure {
        FlightPoint From;
        std::string Id;
        int Amount;
    };

    template <class Tiles>
    static std::vector<Departure> DeparturesOf(const Tiles& tiles);
    engine::Task<> SendInTurn(std::vector<Departure> departures, std::shared_ptr<RewardObject> rewardObject,
                              bool isShipList);
    void SendItem(const Departure& item, const std::shared_ptr<RewardObject>& rewardObject);

    engine::Ref<RewardObjectUIController> _rewardObjectUIController;  // null where only currencies fly
    float duration = 0.2f;                                            // the pause after a reward, in seconds
    UIAnimationsManager* _flights = nullptr;
    RewardAnimationHelper* _rewardAnimationHelper = nullptr;
    MapLevelDataProvider* _mapLevel = nullptr;
};

}  // namespace game
