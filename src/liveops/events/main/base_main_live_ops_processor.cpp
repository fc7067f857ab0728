/*
 * Carries a main event through its run. InitLiveOps creates the chain and record handlers;
 * FinishLiveOps collects what is left, shows the end window and drops both handlers. The pass
 * handler lives as long as the processor, so it can be asked outside a run too. A lock set by the
 * window holds back completion until it is released.
 */
#include "liveops/events/main/base_main_live_ops_processor.h"

#include <algorithm>
#include <utility>

#include "board/entities/mark_outdated_entities_command.h"
#include "economy/rewards/reward_lists.h"
#include "features/progression/battle_pass/battle_pass_processor.h"
#include "features/progression/items_book/event_item_book_services.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/events/main/i_main_event_windows.h"
#include "liveops/events/main/main_live_ops_context.h"
#include "liveops/framework/i_last_chance_windows.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/constants.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/item_components.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "tutorial/i_tutorial_controller.h"

namespace game {

using namespace engine;

BaseMainLiveOpsProcessor::BaseMainLiveOpsProcessor(const MainLiveOpsConfig& config, const LiveOpsContext& liveOps,
                                                   MainLiveOpsContext& game)
    : BaseLiveOpsProcessor(config, liveOps), _game(game), _mainConfig(config), _battlePassHandler(config, game) {}

const std::string& BaseMainLiveOpsProcessor::ChainID() const { return _mainConfig.ChainID; }

bool BaseMainLiveOpsProcessor::IsChainFinished() const {
    // Outside a run there is no chain handler, and the answer is false.
    return _chainHandler && _chainHandler->IsChainFinished && _battlePassHandler.BattlePassFinished();
}

bool BaseMainLiveOpsProcessor::HasUnclaimedRewards() const {
    const BattlePassProcessor* pass = _battlePassHandler.GetProcessor();
    // Without a pass that has runtime data this is false, even if gifts for finds are waiting.
    return pass && pass->HasRuntimeData() &&
           (pass->HasUncollectedRewards() || _game.EventBooks.HasRewardForExploration(Id()));
}

void BaseMainLiveOpsProcessor::ClearData() {
    _game.EventBooks.ClearLiveOpsChain(ChainID());
    BaseLiveOpsProcessor::ClearData();
    ClearCustomData();
}

void BaseMainLiveOpsProcessor::OnLastChanceStarted() { _game.LastChance->ShowLiveOpsLastChancePopup(*this); }

void BaseMainLiveOpsProcessor::InitLiveOps() {
    _chainHandler.emplace(_mainConfig, _game, _battlePassHandler);
    // RecordCurrencyID is virtual and implemented by the derived class, so it can't be called from
    // this class's constructor.
    _recordHandler.emplace(_mainConfig, _game, RecordCurrencyID());
}

void BaseMainLiveOpsProcessor::FinishLiveOps() {
    _game.Tutorials->TryProcessTutorials();
    MarkOutdatedEntities();
    DestroyEventSources(_game);
    // Has to come before the chain handler is reset below, or the rewards of the chain would be
    // left out.
    RewardEntries given = GiveUncollectedRewards();
    // Trims only the list for the end window; the collecting is already done.
    std::erase_if(given, [this](const RewardEntry& gift) { return gift.ResourceID == EventCurrencyID(); });
    if (_recordHandler) _recordHandler->TryShowRecord();
    _game.Windows->ShowEnd(_mainConfig, std::move(given));
    _chainHandler.reset();
    _recordHandler.reset();
}

RewardEntries BaseMainLiveOpsProcessor::GiveUncollectedRewards() {
    RewardEntries given = _chainHandler ? _chainHandler->CollectChainRewards() : RewardEntries();
    SumInto(given, _battlePassHandler.CollectRewards());
    return given;
}

void BaseMainLiveOpsProcessor::SetLockState(bool isLocked) {
    // True only when a lock is really released while the status is Rewards. Unlocking twice does
    // nothing the second time, because exchange then returns false.
    const bool hasWaited = std::exchange(_isLocked, isLocked) && !isLocked && Data().Status == LiveOpsStatus::Rewards;
    // The lock is already off at this point, so CanBeCompleted no longer holds the event back
    // during this call.
    if (hasWaited) LiveOpses().Process(LiveOpsProcessMode::Default);
}

int BaseMainLiveOpsProcessor::EnergySpentOn(const GameEntity& source) {
    const auto* cost = source.Find<IHasResourcesCost>();
    if (!cost) return 0;
    auto energy = std::ranges::find(cost->RequiredResources, Constants::kEnergyId, &RewardEntry::ResourceID);
    // A missing energy entry counts as 0, and so does a negative amount: -5 gives 0.
    return energy == cost->RequiredResources.end() ? 0 : std::max(energy->Amount, 0);
}

void BaseMainLiveOpsProcessor::MarkOutdatedEntities() {
    MarkOutdatedEntitiesCommand mark;
    for (const EntityPtr& entity : _game.State.Entities) {
        if (entity->Find<OutdatedEntityComponent>()) mark.OutdatedEntities.push_back(entity);
    }
    // Runs after the loop, so the command can't disturb the walk through the entities. Its result
    // isn't awaited.
    _game.Commands.Execute(std::move(mark)).Forget();
}

}  // namespace game
