/*
 * Sends items from the board to the HUD, and items or resources to a totem. Groups of orders,
 * tools, food and island resources share PlanOfItems, which makes one flyer per item with the
 * item's own icon and starting point. Workers and the animal feed reward use a template object
 * instead of an icon. The flights to a totem run the other way, from the map or the inventory to a
 * place on the board, and nobody waits for them.
 */
#include "engine/strings/format.h"
#include "features/production/views/random_resource_source_view_visual.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_root.h"
#include "map/levels/map_level_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "ui/flights/flight_settings.h"
#include "ui/flights/flight_target.h"
#include "ui/flights/processors/flight_plan.h"
#include "ui/flights/processors/landing.h"
#include "ui/flights/ui_animations_manager.h"

namespace game {

using namespace engine;

namespace {

// With this camera height a flying item has the size of its template.
constexpr float kReferenceCameraHeight = 7.5f;

// Sets only Each, so no counter is held and the totem can bounce again for further items. The view
// is looked up on arrival, since it may have gone during the flight; a visual of another type
// simply doesn't bounce.
Landing LandOnTotem(const EntityPtr& totem) {
    return {.Each = [totem] {
        if (!totem->View) return;
        if (auto* visual = dynamic_cast<RandomResourceSourceViewVisual*>(totem->View->Visual.Get()))
            visual->PlayBounce();
    }};
}

}  // namespace

Task<> UIAnimationsManager::SendOrdersUI(const Entities& items) {
    return Fly(LandOneByOneOn(_targets.Find("Orders")), [&] {
        // Only these two maps have a place for orders. The main map takes the "Orders" record of
        // FromBoard, the zoo the separate ZooFood record.
        MapLevelType level = _mapLevels.GetLevelType();
        if (level != MapLevelType::Main && level != MapLevelType::Zoo)
            throw std::out_of_range(Format("Orders have nowhere to fly on a map of type {0}.", level));
        bool isMain = level == MapLevelType::Main;
        const ResourceAnimationData& data = isMain ? AnimationDataOf(_settings.FromBoard, "Orders") : _settings.ZooFood;
        FlightPoint to = _targets.EndOf(isMain ? "Orders" : FlightTarget::kZooFood);
        return PlanOfItems(items, to, *data.SplineSettings, data.SpawnDelay);
    });
}

Task<> UIAnimationsManager::SendToolsUI(const Entities& items) {
    return Fly(LandOneByOneOn(_targets.Find("Orders")), [&] {
        bool isMain = _mapLevels.GetLevelType() == MapLevelType::Main;
        // Read on every map, because its SpawnDelay applies even where RewardItemTravel replaces
        // its spline. Without an "Orders" record in FromBoard, AnimationDataOf throws off the main
        // map too.
        const ResourceAnimationData& data = AnimationDataOf(_settings.FromBoard, "Orders");
        return PlanOfItems(items, _targets.EndOf(isMain ? "Orders" : FlightTarget::kTravel),
                           isMain ? *data.SplineSettings : *_settings.RewardItemTravel, data.SpawnDelay);
    });
}

Task<> UIAnimationsManager::SendZooFoodUI(const Entities& items) {
    return Fly(LandOneByOneOn(_targets.Find(FlightTarget::kZooFood)), [&] {
        const ResourceAnimationData& data = _settings.ZooFood;
        return PlanOfItems(items, _targets.EndOf(FlightTarget::kZooFood), *data.SplineSettings, data.SpawnDelay);
    });
}

Task<> UIAnimationsManager::SendAuxiliaryToolUI(const Entities& items) { return SendItems(items, "AuxiliaryTools"); }

Task<> UIAnimationsManager::SendLiveOpsIslandsResourceUI(const Entities& items) {
    return SendItems(items, "LiveOpsIslandsResource");
}

// The one name serves as the id of the FlightTarget and as the ResourceTarget of the record, so it
// must exist as both. If the target is hidden, the items fly to the portrait, but the landing is
// still made for the hidden target that Find returns.
Task<> UIAnimationsManager::SendItems(const Entities& items, std::string_view target) {
    return Fly(LandOneByOneOn(_targets.Find(target)), [&] {
        const ResourceAnimationData& data = AnimationDataOf(_settings.FromBoard, target);
        return PlanOfItems(items, _targets.EndOf(target), *data.SplineSettings, data.SpawnDelay);
    });
}

FlightPlan UIAnimationsManager::PlanOfItems(const Entities& items, FlightPoint to, const UISplineSettings& spline,
                                            float delay) const {
    FlightPlan plan{spline, {}, to, delay};
    // Makes the flying items match the zoom of the board: at a camera height of 15 they have half
    // the size of the template, at 3.75 twice that size.
    plan.Scale = kReferenceCameraHeight / _camera.MovementProcessor->GetCameraHeight();
    plan.FansOut = false;
    // The order of the items is the order of their start. With four items and a delay of 0.1, the
    // last one leaves 0.3 seconds after the first.
    for (const EntityPtr& item : items) plan.Flyers.push_back({PointOf(item), IconOf(item->Id())});
    return plan;
}

void UIAnimationsManager::SendWorkers(const Entities& workers) {
    for (const EntityPtr& worker : workers) {
        // Each worker has a flight and a landing of its own, so the target is told once per
        // worker, not once for the group.
        Fly(LandOn(_targets.Find(FlightTarget::kWorkers)), [&] {
            return FlightPlan{.Settings = *_settings.Worker,
                              .Flyers = {{PointOf(worker)}},
                              .To = _targets.EndOf(FlightTarget::kWorkers),
                              .Template{"Flights/WorkerSplineObject"}};
        }).Forget();
    }
}

Task<> UIAnimationsManager::SendAnimalFeedReward(const EntityPtr& sourceEntity) {
    return Fly(LandOn(_targets.Find(FlightTarget::kAnimalFeed)), [&] {
        return FlightPlan{.Settings = *_settings.AnimalFeedReward,
                          .Flyers = {{PointOf(sourceEntity)}},
                          .To = _targets.EndOf(FlightTarget::kAnimalFeed),
                          .Template{"Flights/AnimalFeedRewardSplineObject"}};
    });
}

void UIAnimationsManager::SendEntitiesToTotemFromMap(const EntityPtr& totem, const EntityPtr& item) {
    Fly(LandOnTotem(totem), [&] {
        return FlightPlan{*_settings.TotemFromMap, Swarm(1, PointOf(item), IconOf(item->Id())), PointOf(totem)};
    }).Forget();
}

void UIAnimationsManager::SendEntitiesToTotemFromInventory(const EntityPtr& totem, std::string_view resourceID,
                                                           int amount) {
    // The amount isn't passed through a quantity table here: 5 resources are 5 flying objects.
    Fly(LandOnTotem(totem), [&] {
        // The inventory's target is the start of this flight, not its end. If it is hidden, the
        // resources start at the portrait.
        FlightPoint inventory = _targets.EndOf("LiveOpsIslandsResource");
        return FlightPlan{*_settings.TotemFromInventory, Swarm(amount, inventory, IconOf(resourceID)), PointOf(totem)};
    }).Forget();
}

}  // namespace game
