#include "liveops/events/tour/pelko_show_processor.h"

#include <algorithm>
#include <stdexcept>

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/events/main/main_live_ops_context.h"
#include "liveops/events/tour/commands/pelko_show_commands.h"
#include "liveops/events/tour/i_pelko_show_presenter.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/config/entity_type.h"
#include "save/config/need_config.h"
#include "save/config/world/chain_configs.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

void PelkoShowProcessor::Build() {
    _stages.clear();
    std::vector<const PelkoShowStepConfig*> steps;
    for (const std::string& stageId : Config().Stages) {
        _stages.push_back(&NeedConfig<PelkoShowStageConfig>(_game.Configs, stageId, Id()));
        if (_stages.back()->EnergyPerCharge < 1 || _stages.back()->Steps.empty())
            throw std::invalid_argument(stageId + " needs steps and an EnergyPerCharge above 0");
        for (const std::string& stepId : _stages.back()->Steps) {
            const auto* step = &NeedConfig<PelkoShowStepConfig>(_game.Configs, stepId, stageId);
            if (!std::ranges::count(steps, step)) steps.push_back(step);
        }
    }
    _graph = PelkoShowGraph::ConstructGraph(steps);
    for (const PelkoShowStageConfig* stage : _stages) {
        _graph.Get(stage->Steps.front()).StageFirstStep = true;
        _graph.Get(stage->Steps.back()).StageLastStep = true;
    }
}

void PelkoShowProcessor::ClearCustomData() {
    PelkoShowData& data = Data();
    data.CurrentStepID.clear();
    data.MaxReachedStage = std::max(data.MaxReachedStage, data.CurrentStageIndex);
    data.CurrentStageIndex = data.CurrentProgress = 0;
    data.SelectedNodes.clear();
    _graph.Reset();
}

void PelkoShowProcessor::Init() {
    InitLiveOps();
    _listeners.Dispose();
    _game.Router.Get<SourceUsedEvent>()
        .Subscribe([this](const EntityPtr& source) { OnSourceUsed(source); })
        .AddTo(_listeners);
    _game.Router.Get<NewExploredEntityEvent>()
        .Subscribe([this](const std::string& id) { OnExplored(id); })
        .AddTo(_listeners);
    _startedInWrongMapLevel = !IsCurrentMapValid();
    if (!Data().CurrentStepID.empty()) PlaceOnRoad();
}

// The configs of the road may have changed since the game was saved.
void PelkoShowProcessor::FitSaveToRoad() {
    PelkoShowData& data = Data();
    data.CurrentStageIndex = std::clamp<int>(data.CurrentStageIndex, 0, std::ssize(_stages) - 1);
    if (!_graph.Find(data.CurrentStepID)) {
        const std::string& first = Stage(data.CurrentStageIndex).Steps.front();
        LogError(Format("{0} has no step {1} any more, and goes on from {2}", Id(), data.CurrentStepID, first));
        data.CurrentStepID = first;
    }
    data.SelectedNodes = _graph.BranchesTo(data.CurrentStepID, data.SelectedNodes);
}

void PelkoShowProcessor::PlaceOnRoad() {
    FitSaveToRoad();
    _graph.InitGraph(Data().CurrentStepID, Data().SelectedNodes, CurrencyAmount() > 0);
    RecalculateProgress();
}

void PelkoShowProcessor::OnActivated() {
    if (Data().CurrentStepID.empty()) {
        _game.Wallet.SetCurrency(EventCurrencyID(), 1);
        _game.Commands.Execute(SetPelkoShowProgressCommand{Id(), 0}).Forget();
        _game.Commands.Execute(UpdatePelkoShowStepCommand{Id(), Stage(0).Steps.front()}).Forget();
        PlaceOnRoad();
        ProgressUpdated();
    } else {
        LogError("Activated PelkoShow w/o ClearData");
    }
    SendAction("start", Id());
    _game.Commands.Execute(StartPelkoShowTutorialCommand{}).Forget();
}

void PelkoShowProcessor::OnGameRestart() {
    if (ShouldComplete() && !_startedInWrongMapLevel) LiveOpses().Complete(Id());
}

void PelkoShowProcessor::OnLevelLoaded() {
    if (ShouldComplete() && _startedInWrongMapLevel && IsCurrentMapValid()) LiveOpses().Complete(Id());
}

void PelkoShowProcessor::OnDeactivated() {
    FinishLiveOps();
    _listeners.Dispose();
    SendAction("end", Id());
}

void PelkoShowProcessor::OnSourceUsed(const EntityPtr& source) {
    const int points = EnergySpentOn(*source);
    if (points == 0 || !_graph.Current || _graph.Current->DistanceToFinish == 0) return;
    AddProgress(points);
    _presenter->ShowPoints(source, points);
}

void PelkoShowProcessor::OnExplored(const std::string& entityId) {
    const EntityChain* chain = _game.Chains.GetChainOfEntity(entityId);
    if (!chain || chain->Type != EntityType::LiveOpsCollectionSource || chain->Config->Id != ChainID()) return;
    SendAction(entityId == chain->Config->Entities.back() ? "reward" : "item_chain", entityId);
}

int PelkoShowProcessor::CurrencyAmount() const { return _game.Wallet.GetCurrencyAmount(Constants::kPelkoShowCurrency); }

int PelkoShowProcessor::CalculateCurrentStepIndex() const {
    if (!_graph.Current) return 0;
    return PelkoShowGraph::CalculateStepsCount(*_graph.Steps.front(), *_graph.Current, Data().SelectedNodes);
}

int PelkoShowProcessor::CalculateCurrentStageStepIndex() const {
    if (!_graph.Current) return 0;
    const PelkoShowStep& first = PelkoShowGraph::FindStageFirstStep(*_graph.Current);
    return PelkoShowGraph::CalculateStepsCount(first, *_graph.Current, Data().SelectedNodes);
}

void PelkoShowProcessor::SendAction(std::string_view action, std::string_view itemId) {
    _game.Analytics.SendPelkoShowAction(action, itemId, CurrencyAmount(), Data().CurrentStageIndex,
                                        CalculateCurrentStepIndex(), CalculateCurrentStageStepIndex(),
                                        GetRemainingTime(), Id(), Data().CurrentLaunchTime);
}

void PelkoShowProcessor::OpenWindow() { _presenter->OpenWindow(Id()); }

}  // namespace game
