/*
 * Launches the UI flights, in which icons travel along a spline from one point to another. The
 * usual way is to build a FlightPlan (spline settings, flyers, end point) in a lambda and hand it
 * to Fly with what has to happen on arrival. SendNewQuest drives the spline manager directly
 * instead, and SendIngredients uses Launch so that it can return handles. The lambdas capture by
 * reference, so they are valid only as long as the arguments of the method that made them.
 */
#include "engine/log/log.h"
#include "engine/particles/particle_system.h"
#include "engine/strings/format.h"
#include "engine/ui/canvas.h"
#include "save/constants.h"
#include "ui/flights/flight_settings.h"
#include "ui/flights/flight_target.h"
#include "ui/flights/processors/flight_plan.h"
#include "ui/flights/processors/landing.h"
#include "ui/flights/processors/new_quest_preprocessor.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/splines/ui_spline_manager.h"

namespace game {

using namespace engine;

namespace {

// Ingredients fly this many layers above their window.
constexpr int kAdditionalSortingOrder = 4;

FlightPlan PlanOfGoods(const UISplineSettings& spline, FlightPoint from, FlightPoint to, SpriteRef icon) {
    return {.Settings = spline, .Flyers = {{from, icon}}, .To = to, .Template{"Flights/ManufacturingSplineObject"}};
}

}  // namespace

// This flight needs a preprocessor of its own, which gets flyingPart and the source, so it goes
// without Fly and a plan. onFinish is moved into the postprocessor and must not be used after
// that.
void UIAnimationsManager::SendNewQuest(NewQuestSplineObject& flyingPart, FlightPoint source, Callback onFinish) {
    auto preprocessor = std::make_shared<NewQuestPreprocessor>(_splines.Owner(), flyingPart, source);
    auto postprocessor = std::make_shared<LandingPostprocessor>(CallOnFirstArrival(std::move(onFinish)));
    _splines.Use(&*_settings.NewQuest, preprocessor, postprocessor).Forget();
}

void UIAnimationsManager::SendFinishedQuest(FlightPoint source) {
    Fly(LandOn(_targets.Find(FlightTarget::kQuests)), [&] {
        return FlightPlan{.Settings = *_settings.FinishQuest,
                          .Flyers = {{source}},
                          .To = _targets.EndOf(FlightTarget::kQuests),
                          .Template{"Flights/FinishedQuestSplineObject"}};
    }).Forget();
}

Task<> UIAnimationsManager::SendRewardItemTravel(FlightPoint source, std::string_view rewardItemId) {
    return Fly(LandOn(_targets.Find(FlightTarget::kTravel)), [&] {
        return FlightPlan{*_settings.RewardItemTravel, Swarm(1, source, IconOf(rewardItemId)),
                          _targets.EndOf(FlightTarget::kTravel)};
    });
}

void UIAnimationsManager::SendResourcesToPlayerPanel(FlightPoint source, const RewardEntries& resources) {
    // The empty first argument means that nothing is to be called on arrival. Whatever the
    // resources are, they all end at the one target found under kPlayerExperienceId.
    Fly({}, [&] {
        FlightPoint player = _targets.EndOf(Constants::kPlayerExperienceId);
        return PlanOfRewards(resources, source, player, *_settings.TutorialPlayer);
    }).Forget();
}

void UIAnimationsManager::SendReceivedReward(FlightPoint from, FlightPoint to, int cargoIndex,
                                             std::string_view productID, Callback onFinish) {
    Fly(CallOnFirstArrival(std::move(onFinish)), [&] {
        // An index past the end falls back to the first spline: with 3 splines, index 2 uses the
        // third and index 5 uses the first. So the list must have at least one entry.
        const SplineRef& spline = _settings.Cargo.at(cargoIndex < std::ssize(_settings.Cargo) ? cargoIndex : 0);
        return FlightPlan{*spline, Swarm(1, from, IconOf(productID)), to};
    }).Forget();
}

void UIAnimationsManager::SendManufacturingProgressFlight(std::string_view iconPath, int amount, FlightPoint from,
                                                          FlightPoint to, Callback onFinish) {
    Fly(CallOnFirstArrival(std::move(onFinish)), [&] {
        // The number of icons comes from the UiToUiQuantity setting, so it need not equal amount.
        int count = _settings.UiToUiQuantity.CalculateCount(amount);
        return FlightPlan{*_settings.ManufacturingProgress, Swarm(count, from, SpriteRef(iconPath)), to};
    }).Forget();
}

void UIAnimationsManager::SendManufacturingQueuedGoodsToCurrentSlot(FlightPoint from, FlightPoint to,
                                                                    std::string_view goodsId) {
    Fly({}, [&] { return PlanOfGoods(*_settings.QueuedGoodsToCurrentSlot, from, to, IconOf(goodsId)); }).Forget();
}

void UIAnimationsManager::SendManufacturingCompletedGoods(FlightPoint from, FlightPoint to, int completedGoodsSlotIndex,
                                                          std::string_view goodsId) {
    Fly({}, [&] {
        return PlanOfGoods(*_settings.CompletedGoods.at(completedGoodsSlotIndex), from, to, IconOf(goodsId));
    }).Forget();
}

std::vector<UIAnimationsManager::Handle> UIAnimationsManager::SendIngredients(std::span<const FlightPoint> sources,
                                                                              std::span<const std::string> itemIDs,
                                                                              Object& target,
                                                                              Ref<ParticleSystem> reachParticles) {
    // Source i and id i belong together in the loop below, so lists of different lengths start no
    // flight at all.
    if (sources.size() != itemIDs.size()) {
        LogError(Format("Ingredients animation: transforms/ids count don't match: {0} vs {1}", sources.size(),
                        itemIDs.size()));
        return {};
    }
    // Each flight gets a copy of this lambda, but the copies share one counter through the
    // shared_ptr. With 3 ingredients it goes 2, 1, 0, and the particles play only at 0, on the
    // last arrival. With no ingredients nothing is launched and they do not play.
    auto countArrival = [missing = std::make_shared<size_t>(sources.size()), reachParticles] {
        if (--*missing > 0) return;
        if (!reachParticles) return LogError("Not found particles on order popup");
        reachParticles->Play();
    };
    std::vector<Handle> handles;
    for (size_t i = 0; i < sources.size(); ++i) {
        Task<Handle> flight = Launch({.Each = countArrival}, [&] {
            FlightPlan plan{*_settings.Ingredients.at(i), Swarm(1, sources[i], IconOf(itemIDs[i])), target};
            // Staggers the starts: with a delay of 0.1 the first three plans get 0, 0.1 and 0.2.
            plan.FirstDelay = _settings.IngredientsDelay * static_cast<float>(i);
            if (Canvas* window = Canvas::RootOf(target))
                plan.SortingOrder = window->SortingOrder + kAdditionalSortingOrder;
            return plan;
        });
        // Only a flight whose task is already done gives its handle here and the others are left
        // out, so the result can be shorter than sources and its indexes need not match them.
        if (flight.Status() == TaskStatus::Done) handles.push_back(flight.Result());
    }
    return handles;
}

RewardObjectViewBase* UIAnimationsManager::SendRewardsToRewardObject(FlightPoint source,
                                                                     RewardObjectUIController& controller,
                                                                     const RewardEntries& rewards) {
    return SendToRewardObject(source, controller, rewards, *_settings.RewardsToRewardObject);
}

RewardObjectViewBase* UIAnimationsManager::SendLotteryBubbleObject(FlightPoint source,
                                                                   RewardObjectUIController& controller,
                                                                   const RewardEntries& rewards) {
    return SendToRewardObject(source, controller, rewards, *_settings.LotteryBubbleToUFO);
}

RewardObjectViewBase* UIAnimationsManager::SendToRewardObject(FlightPoint source, RewardObjectUIController& controller,
                                                              const RewardEntries& rewards,
                                                              const UISplineSettings& spline) {
    // The flight is launched before RefreshView, and the view is returned without waiting for the
    // icons to land.
    Fly({}, [&] { return PlanOfRewards(rewards, source, controller.Root(), spline); }).Forget();
    return controller.RefreshView();
}

FlightPlan UIAnimationsManager::PlanOfRewards(const RewardEntries& rewards, FlightPoint from, FlightPoint to,
                                              const UISplineSettings& spline) const {
    FlightPlan plan{.Settings = spline, .Flyers = {}, .To = to, .FansOut = false};
    // One icon for each entry, whatever its amount; empty rewards give a plan without flyers.
    for (const RewardEntry& reward : rewards) plan.Flyers.push_back({from, IconOf(reward.ResourceID)});
    return plan;
}

}  // namespace game
