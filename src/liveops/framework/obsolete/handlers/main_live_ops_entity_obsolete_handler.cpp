/*
 * Retires the entities of main events in answer to four events: an entity explored, a battle pass
 * completed, a live op deactivated, and entities created. The first three end in the same marking
 * of pieces on the board, and deactivation also removes event sources and replaces rewards that
 * would give them. Created entities are judged one by one against the chain of the running event.
 */
#include "liveops/framework/obsolete/handlers/main_live_ops_entity_obsolete_handler.h"

#include <ranges>

#include "board/chains/entity_chain_service.h"
#include "board/entities/destroy_commands.h"
#include "features/production/producing_helper.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/events/main/main_live_ops_chain_handler.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/world/chain_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

namespace {

// Null both for an entity without a chain and for one in a chain of another type, so callers need
// a single check.
const EntityChain* EventChainOf(const GameEntityConfig& entity, const EntityChainService& chains) {
    const EntityChain* chain = chains.GetChainOfEntity(entity.Id);
    return chain && chain->Type == EntityType::LiveOpsCollectionSource ? chain : nullptr;
}

}  // namespace

void MainLiveOpsEntityObsoleteHandler::Initialize() {
    IEventRouter& events = _services.Events;
    events.Get<NewExploredEntityEvent>()
        .Subscribe([this](const std::string& entityId) { OnExplored(entityId); })
        .AddTo(_subscriptions);
    events.Get<MainLiveOpsBattlePassCompleteEvent>()
        .Subscribe([this](LiveOpsType type) { MarkPieces(type); })
        .AddTo(_subscriptions);
    events.Get<LiveOpsDeactivatedEvent>()
        .Subscribe([this](const std::string& id) { OnDeactivated(id); })
        .AddTo(_subscriptions);
    events.Get<EntitiesCreatedEvent>()
        .Subscribe([this](const Entities& entities) { OnCreated(entities); })
        .AddTo(_subscriptions);
}

// The type only decides whether anything happens. The marking itself covers the pieces of all
// event chains, not just those of that live op.
void MainLiveOpsEntityObsoleteHandler::MarkPieces(LiveOpsType type) const {
    if (!_mainLiveOps.IsMainLiveOps(type)) return;
    MarkObsolete(_services.State.Entities, [this](const GameEntityConfig& entity) {
        const EntityChain* chain = EventChainOf(entity, _services.Chains);
        // The top of a chain isn't marked here, so a finished source stays usable.
        return chain && !chain->IsTop(entity.Id);
    });
}

void MainLiveOpsEntityObsoleteHandler::OnExplored(const std::string& entityId) const {
    const IMainLiveOpsProcessor* main = _mainLiveOps.TryGetMainLiveOpsProcessor();
    // Exploring anything but an event source can't finish the chain, so it ends here.
    if (!main || !dynamic_cast<const MainLiveOpsCollectionSourceConfig*>(_services.Configs.Get(entityId))) return;
    if (main->IsChainFinished()) MarkPieces(main->LiveOp().Config().Type);
}

void MainLiveOpsEntityObsoleteHandler::OnDeactivated(const std::string& liveOpId) const {
    const auto* config = _services.Configs.Get<LiveOpsConfig>(liveOpId);
    if (!config || !_mainLiveOps.IsMainLiveOps(config->Type)) return;
    // A copy, because the removals below change the list in the game state while this loop runs.
    const Entities onBoard = _services.State.Entities;
    for (const EntityPtr& entity : onBoard | std::views::reverse) {
        if (!IsEventSource(*entity->Config)) continue;
        _services.Commands.Execute(RemoveEntityCommand{entity}).Forget();
        _production.LeaveProduct(entity).Forget();
    }
    // Reads the game state anew instead of the copy, so it works on what the removals left.
    MarkPieces(config->Type);
    // Reward objects aren't on the board, so the loop above doesn't reach them, and they would
    // still give out event sources.
    ReplaceWaitingRewards([](const GameEntityConfig& entity) { return IsEventSource(entity); });
}

void MainLiveOpsEntityObsoleteHandler::OnCreated(const Entities& entities) const {
    const IMainLiveOpsProcessor* main = _mainLiveOps.TryGetMainLiveOpsProcessor();
    bool isFinished = !main || main->IsChainFinished();
    // Null when there is no main event or its chain is finished; the config is only read when the
    // processor exists.
    const auto* running = isFinished ? nullptr : dynamic_cast<const MainLiveOpsConfig*>(&main->LiveOp().Config());
    // A main event is running, but its config names no chain to compare with, so nothing is
    // marked.
    if (!isFinished && !running) return;
    MarkObsolete(entities, [this, running](const GameEntityConfig& entity) {
        const EntityChain* chain = EventChainOf(entity, _services.Chains);
        // While chain A runs, a new entity of A is left alone and one of chain B is marked. With
        // no running chain, every event chain entity is marked, tops included, unlike in
        // MarkPieces.
        return chain && !(running && chain->Config->Id == running->ChainID);
    });
}

}  // namespace game
