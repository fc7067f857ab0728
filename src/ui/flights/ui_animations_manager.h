#pragma once

#include <functional>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/container/injected.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/scene/ref.h"
#include "framework/rewards/reward_entry.h"
#include "ui/flights/resource_target.h"
#include "ui/hud/i_ui_animations_manager.h"

namespace engine {
class ParticleSystem;
}

namespace game {

class CameraRoot;
class EntityChainService;
class FlightTarget;
class FlightTargets;
class GameUIViewModel;
class IConfigManager;
class IEnergyService;
class IHudCounters;
class IMap;
class MapLevelService;
class NewQuestSplineObject;
class RewardObjectUIController;
class RewardObjectViewBase;
class UISplineManager;
struct FlightPlan;
struct FlightSettings;
struct Landing;
struct LiveOpsIconSettings;
struct SplineHandler;
struct UISplineSettings;

// All kinds of flights. Any object can be used as a FlightPoint. Callbacks run when the first object arrives, or when
// it is clear that none will. Their window may be closed or destroyed by then, so they should hold a Ref.
class UIAnimationsManager : public IUIAnimationsManager {
public:
    using Callback = std::function<void()>;
    using Handle = std::shared_ptr<SplineHandler>;

    UIAnimationsManager(const FlightSettings& settings, UISplineManager& splines, FlightTargets& targets,
                        GameUIViewModel& hud, IHudCounters& counters, IConfigManager& configs, IMap& map,
                        CameraRoot& camera, MapLevelService& mapLevels, EntityChainService& chains,
                        const LiveOpsIconSettings& liveOpsIcons, engine::Lazy<IEnergyService> energy);

    // ---- into the counters
    engine::Task<> SendCurrencyToUI(const EntityPtr& sourceEntity, std::string_view resourceID) override;
    // For any currency, and for energy and experience.
    engine::Task<> SendCurrencyFromUI(FlightPoint source, std::string_view resourceID, int amount);
    engine::Task<> SendEnergyUI(FlightPoint source, int energyDelta) override;
    engine::Task<> SendExperienceUI(const EntityPtr& sourceEntity, int expDelta) override;
    engine::Task<> SendExperienceUI(FlightPoint source, int expDelta, bool isFromUI);
    engine::Task<> SendEnergyBooster(FlightPoint source) override;
    engine::Task<> SendProductionBooster(FlightPoint source) override;

    // ---- items of the board
    engine::Task<> SendOrdersUI(const Entities& items) override;
    engine::Task<> SendZooFoodUI(const Entities& items) override;
    engine::Task<> SendLiveOpsIslandsResourceUI(const Entities& items) override;
    engine::Task<> SendToolsUI(const Entities& items) override;
    engine::Task<> SendAuxiliaryToolUI(const Entities& items) override;
    void SendWorkers(const Entities& workers) override;
    engine::Task<> SendAnimalFeedReward(const EntityPtr& sourceEntity) override;
    void SendEntitiesToTotemFromMap(const EntityPtr& totem, const EntityPtr& item) override;
    void SendEntitiesToTotemFromInventory(const EntityPtr& totem, std::string_view resourceID, int amount) override;

    // ---- live ops
    engine::Task<> SendLiveOpsCurrencyUI(FlightPoint source, std::string_view resourceId, int value);
    engine::Task<> SendLiveOpsPointsToUI(const EntityPtr& sourceEntity, int objectCount, LiveOpsType liveOpsType,
                                         LiveOpsType visualType) override;
    engine::Task<> SendMiniLiveOpsPointsToUI(std::string_view id, engine::SpriteRef icon, int pointsCount);
    engine::Task<> SendMiniLiveOpsX2PointsToUI(std::string_view id, engine::SpriteRef icon, engine::SpriteRef x2Icon,
                                               int pointsCount, float x2ParticleChance);
    void SendBattlePassCompleteStep(FlightPoint source, LiveOpsType visualType);
    void SendDovoredoVaruCurrency(std::string_view resourceID, int amount, FlightPoint from, FlightPoint to,
                                  Callback onFinish);

    // ---- out of windows, and within them
    void SendNewQuest(NewQuestSplineObject& flyingPart, FlightPoint source, Callback onFinish);
    void SendFinishedQuest(FlightPoint source);
    engine::Task<> SendRewardItemTravel(FlightPoint source, std::string_view rewardItemId) override;
    void SendResourcesToPlayerPanel(FlightPoint source, const RewardEntries& resources);
    void SendReceivedReward(FlightPoint from, FlightPoint to, int cargoIndex, std::string_view productID,
                            Callback onFinish);
    void SendManufacturingProgressFlight(std::string_view iconPath, int amount, FlightPoint from, FlightPoint to,
                                         Callback onFinish);
    void SendManufacturingQueuedGoodsToCurrentSlot(FlightPoint from, FlightPoint to, std::string_view goodsId);
    void SendManufacturingCompletedGoods(FlightPoint from, FlightPoint to, int completedGoodsSlotIndex,
                                         std::string_view goodsId);
    // One flight for each source, drawn just above the target's window. The particles play when all have arrived.
    std::vector<Handle> SendIngredients(std::span<const FlightPoint> sources, std::span<const std::string> itemIDs,
                                        engine::Object& target, engine::Ref<engine::ParticleSystem> reachParticles);
    // Ends a flight at once, and destroys its objects.
    void RemoveHandler(const Handle& handler);

    // ---- into a window's gift. These return the gift's view; null when there is nothing to show.
    RewardObjectViewBase* SendRewardsToRewardObject(FlightPoint source, RewardObjectUIController& controller,
                                                    const RewardEntries& rewards);
    RewardObjectViewBase* SendLotteryBubbleObject(FlightPoint source, RewardObjectUIController& controller,
                                                  const RewardEntries& rewards);

private:
    // Any error, also in makePlan, fails the task and calls the landing's Missed.
    engine::Task<Handle> Launch(Landing landing, engine::FunctionRef<FlightPlan()> makePlan);
    engine::Task<> Fly(Landing landing, engine::FunctionRef<FlightPlan()> makePlan);

    engine::SpriteRef IconOf(std::string_view id) const;
    FlightPoint PointOf(const EntityPtr& entity) const;
    int CalculateItemLevel(const EntityPtr& entity) const;
    // The counter of the window that replaces the HUD's counters, or else that of the HUD.
    FlightPoint GetResourcePanelPosition(ResourceTarget target) const;
    Landing LandOnCurrency(std::string_view id) const;
    Landing LandOnEnergy() const;
    Landing LandOnExperience(bool isMain) const;
    engine::Task<> SendItems(const Entities& items, std::string_view target);
    FlightPlan PlanOfItems(const Entities& items, FlightPoint to, const UISplineSettings& spline, float delay) const;
    FlightPlan PlanOfRewards(const RewardEntries& rewards, FlightPoint from, FlightPoint to,
                             const UISplineSettings& spline) const;
    FlightTarget& LiveOpsButton(std::string_view id) const;
    RewardObjectViewBase* SendToRewardObject(FlightPoint source, RewardObjectUIController& controller,
                                             const RewardEntries& rewards, const UISplineSettings& spline);

    const FlightSettings& _settings;
    UISplineManager& _splines;
    FlightTargets& _targets;
    GameUIViewModel& _hud;
    IHudCounters& _counters;
    const IConfigManager& _configs;
    IMap& _map;
    CameraRoot& _camera;
    MapLevelService& _mapLevels;
    EntityChainService& _chains;
    const LiveOpsIconSettings& _liveOpsIcons;
    engine::Lazy<IEnergyService> _energy;
};

}  // namespace game
