/*
 * Declares the view model for the battle pass of an event island: on top of the base pass screen
 * it offers a timer, an info bubble for the final reward, a fallback flag for that reward and
 * handlers for help and purchase clicks. Construct takes the services, and OnInit, OnUpdate and
 * OnBeforeClose are the hooks it overrides.
 */
#pragma once

#include <vector>

#include "engine/time/time_span.h"
#include "features/progression/battle_pass/ui/base_battle_pass_view_model.h"

namespace game {

class BaseLiveOpsProcessor;
class BattlePassProcessor;
class BattlePassService;
class ILiveOpsIslandsService;
class ILiveOpsesService;
class LiveOpsIslandsBattlePassDecorationViewModel;
class MapLevelDataProvider;
class PointerEventPropagator;
class UIService;
struct LiveOpsIslandColorMapLevelSettings;

// The pass of an event island, in that island's colours and with its time.
class LiveOpsIslandsBattlePassViewModel final : public BaseBattlePassViewModel, public engine::IUpdated {
public:
    engine::Property<engine::TimeSpan> Timer{this};
    engine::Property<bool> ShowInfoBubble{this};
    engine::Property<bool> IsFallbackFinalReward{this};

    void Construct(UIService& ui, MapLevelDataProvider& mapLevel, BattlePassService& passes,
                   ILiveOpsesService& liveOpses, ILiveOpsIslandsService& islands,
                   LiveOpsIslandColorMapLevelSettings& colors);
    void OnUpdate() override;
    // Every click inverts the current value, so the same control opens the bubble and closes it
    // again.
    void FinalRewardInfoClicked() { ShowInfoBubble = !*ShowInfoBubble; }
    void OnInstructionsClicked();
    void OnPaidInstructionClicked();
    void OnBuyClicked();

    // A new property or click handler has to be named here too if the view is to bind to it.
    BOUND(Timer, ShowInfoBubble, IsFallbackFinalReward, FinalRewardInfoClicked, OnInstructionsClicked,
          OnPaidInstructionClicked, OnBuyClicked)
    RECORD_FROM(BaseBattlePassViewModel, LiveOpsIslandsBattlePassViewModel, _propagator, _decoration)

private:
    void OnInit() override;
    void OnBeforeClose() override;
    void ShowHelp(const std::string& page, const std::vector<std::string>& steps);

    engine::Ref<PointerEventPropagator> _propagator;
    engine::Ref<LiveOpsIslandsBattlePassDecorationViewModel> _decoration;

    // These pointers own nothing and start out null. All but _ui point to const objects, so the
    // screen can read those services but not call their non-const methods. _island and _pass have
    // no counterpart among the parameters of Construct.
    UIService* _ui = nullptr;
    const MapLevelDataProvider* _mapLevel = nullptr;
    const BattlePassService* _passes = nullptr;
    const ILiveOpsesService* _liveOpses = nullptr;
    const ILiveOpsIslandsService* _islands = nullptr;
    const LiveOpsIslandColorMapLevelSettings* _colors = nullptr;
    const BaseLiveOpsProcessor* _island = nullptr;
    const BattlePassProcessor* _pass = nullptr;
};

}  // namespace game
