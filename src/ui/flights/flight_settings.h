#pragma once

#include <string_view>
#include <vector>

#include "engine/resources/settings.h"
#include "ui/flights/resource_target.h"
#include "ui/splines/ui_spline_settings.h"

namespace game {

using SplineRef = engine::SettingsRef<UISplineSettings>;

struct QuantitySettings {
    int MinValue = 0;
    int ObjectQuantity = 0;
    RECORD(QuantitySettings, MinValue, ObjectQuantity)
};

// How many objects fly for an amount.
struct QuantitySettingsPreset {
    std::vector<game::QuantitySettings> QuantitySettings;
    RECORD(QuantitySettingsPreset, QuantitySettings)

    // The greatest count among the entries that the value reaches. Throws when it reaches none.
    int CalculateCount(int value) const;
};

struct ResourceAnimationData {
    ResourceTarget Target = ResourceTarget::None;
    SplineRef SplineSettings;
    float SpawnDelay = 0;  // seconds from one object to the next
    RECORD(ResourceAnimationData, Target, SplineSettings, SpawnDelay)
};

// Throws when there is none.
const ResourceAnimationData& AnimationDataOf(const std::vector<ResourceAnimationData>& records,
                                             std::string_view target);

// Which spline each kind of flight takes.
struct FlightSettings {
    std::vector<ResourceAnimationData> FromBoard, FromUI, DovoredoVaruWindow;
    ResourceAnimationData ZooFood;
    SplineRef NewQuest, FinishQuest, BattlePassCompleteStep, Worker, EnergyBooster, ProductionBooster, AnimalFeedReward,
        RewardItemTravel, TutorialPlayer, TotemFromInventory, TotemFromMap, RewardsToRewardObject;
    SplineRef MiniLiveOps, BattlePass, Lottery, LotteryBubbleToUFO, PelkoShow, DovoredoVaru;
    SplineRef ManufacturingProgress, QueuedGoodsToCurrentSlot;
    // One for each slot from which they start, or in which they end.
    std::vector<SplineRef> Ingredients, Cargo, CompletedGoods;
    float IngredientsDelay = 0;
    QuantitySettingsPreset EntityToUiQuantity, UiToUiQuantity, ExperienceQuantity, DovoredoVaruQuantity;

    RECORD(FlightSettings, FromBoard, FromUI, DovoredoVaruWindow, ZooFood, NewQuest, FinishQuest,
           BattlePassCompleteStep, Worker, EnergyBooster, ProductionBooster, AnimalFeedReward, RewardItemTravel,
           TutorialPlayer, TotemFromInventory, TotemFromMap, RewardsToRewardObject, MiniLiveOps, BattlePass, Lottery,
           LotteryBubbleToUFO, PelkoShow, DovoredoVaru, ManufacturingProgress, QueuedGoodsToCurrentSlot, Ingredients,
           Cargo, CompletedGoods, IngredientsDelay, EntityToUiQuantity, UiToUiQuantity, ExperienceQuantity,
           DovoredoVaruQuantity)
};

}  // namespace game
