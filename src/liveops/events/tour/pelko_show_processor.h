#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/container/injected.h"
#include "framework/disposables/disposable_collection.h"
#include "liveops/events/i_main_event_lessons.h"
#include "liveops/events/main/base_main_live_ops_processor.h"
#include "liveops/events/tour/pelko_show_graph.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/constants.h"
#include "save/sections/live_ops_data.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/rewards/reward_object.h"

namespace game {

class IPelkoShowPresenter;
class PelkoShowStep;
struct LiveOpsContext;
struct MainLiveOpsContext;
struct PelkoShowStageConfig;

// The tour: spent energy earns points, points make fuel, and each fuel moves the bike one step along the road.
class PelkoShowProcessor final : public LiveOpsProcessor<PelkoShowConfig, PelkoShowData, BaseMainLiveOpsProcessor>,
                                 public ITourLessons {
public:
    struct MoveResult {
        bool IsSuccess = false;
        bool ShowNoChargesBubble = false;
        bool ShowMoveToPrevBubble = false;
        bool HasReward = false;
        bool IsLastStep = false;
    };

    PelkoShowProcessor(const PelkoShowConfig& config, LiveOpsContext& liveOps, MainLiveOpsContext& game,
                       engine::Lazy<IPelkoShowPresenter> presenter)
        : LiveOpsProcessor(config, liveOps, game), _presenter(presenter) {}
    ~PelkoShowProcessor() override { _listeners.Dispose(); }

    // The board items of all steps except the last. The window shows them in its gift, and then clears this.
    std::shared_ptr<game::RewardObject> RewardObject;

    const PelkoShowGraph& Graph() const { return _graph; }
    const PelkoShowStageConfig& Stage(int index) const { return *_stages.at(index); }
    int CurrencyAmount() const;
    // The points that the next fuel costs.
    int TargetProgress() const { return _targetProgress; }
    // Whether the player has enough fuel for the rest of the road.
    bool IsMaxCharges() const { return _isMaxCharges; }
    bool IsAtLastStep() const override { return _graph.Current && _graph.Current == _graph.LastStep; }
    std::string CurrentStepID() const override { return Data().CurrentStepID; }
    int CalculateCurrentStepIndex() const;
    int CalculateCurrentStageStepIndex() const;

    // ---- the ride (pelko_show_ride.cpp)
    void AddProgress(int points) override;
    MoveResult MoveToStep(const std::string& stepId, bool isFree);
    void MoveToStage(int newStage);

    void SendAction(std::string_view action, std::string_view itemId) override;
    void OpenWindow() override;
    std::string EventCurrencyID() const override { return Constants::kPelkoShowCurrency; }
    std::string RecordCurrencyID() const override { return {}; }
    std::string CharacterID() const override { return "Pelko"; }
    std::string InstructionID() const override { return "DovoredoVaru-BattlePass"; }

    void Build() override;
    void Init() override;
    void OnActivated() override;
    void OnGameRestart() override;
    void OnLevelLoaded() override;
    bool CanBeShowedOnFinish() const override { return false; }
    void OnDeactivated() override;

private:
    void ClearCustomData() override;
    void PlaceOnRoad();
    void FitSaveToRoad();
    bool ShouldComplete() const { return IsPlayable() && IsAtLastStep() && IsChainFinished(); }
    void OnSourceUsed(const EntityPtr& source);
    void OnExplored(const std::string& entityId);
    void RecalculateProgress();
    void PayStep(const PelkoShowStep& step);

    engine::Lazy<IPelkoShowPresenter> _presenter;
    std::vector<const PelkoShowStageConfig*> _stages;
    PelkoShowGraph _graph;
    DisposableCollection _listeners;
    int _targetProgress = 0;
    bool _isMaxCharges = false;
    bool _startedInWrongMapLevel = false;
};

}  // namespace game
