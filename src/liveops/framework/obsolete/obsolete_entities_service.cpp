#include "liveops/framework/obsolete/obsolete_entities_service.h"

#include "board/chains/entity_chain_service.h"
#include "engine/container/container.h"
#include "liveops/framework/obsolete/handlers/character_entity_obsolete_handler.h"
#include "liveops/framework/obsolete/handlers/expeditions_entity_obsolete_handler.h"
#include "liveops/framework/obsolete/handlers/main_live_ops_entity_obsolete_handler.h"
#include "liveops/framework/obsolete/handlers/twisted_park_entity_obsolete_handler.h"
#include "save/config/world/chain_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"

namespace game {

using namespace engine;

ObsoleteEntitiesService::ObsoleteEntitiesService(GameState& state, ObsoleteRecords& records, EntityChainService& chains,
                                                 Container& container)
    : _state(state), _records(records), _chains(chains), _container(container) {}

ObsoleteEntitiesService::~ObsoleteEntitiesService() = default;

void ObsoleteEntitiesService::Initialize() {
    _handlers.push_back(_container.Build<CharacterEntityObsoleteHandler>());
    _handlers.push_back(_container.Build<TwistedParkEntityObsoleteHandler>());
    _handlers.push_back(_container.Build<MainLiveOpsEntityObsoleteHandler>());
    _handlers.push_back(_container.Build<ExpeditionsEntityObsoleteHandler>());
    for (const auto& handler : _handlers) handler->Initialize();
    _records.RemoveOrphans(_state.Entities);
    UpdateObsoleteEntitiesViews();
}

bool ObsoleteEntitiesService::IsEntityObsolete(const GameEntity& entity) const {
    return IsEntityObsolete(entity.Index) || IsEntityObsolete(entity.Id());
}

void ObsoleteEntitiesService::Forget(const GameEntity& entity) {
    if (_records.Find(entity.Index)) _records.TakeOut(entity);
}

void ObsoleteEntitiesService::AddObsoleteEntityIDs(std::span<const std::string> entityIds) {
    for (const std::string& id : entityIds) {
        if (!_obsoleteEntityIds.insert(id).second) continue;
        for (const EntityPtr& entity : _state.Entities) {
            if (entity->Id() == id) RefreshVisual(*entity);
        }
    }
}

void ObsoleteEntitiesService::RemoveChainFromObsoleteList(std::string_view chainId) {
    const EntityChain* chain = _chains.GetChain(chainId);
    if (!chain) return;
    for (const std::string& id : chain->Config->Entities) _obsoleteEntityIds.erase(id);
}

void ObsoleteEntitiesService::UpdateObsoleteEntitiesViews() const {
    for (const EntityPtr& entity : _state.Entities) {
        if (IsEntityObsolete(*entity)) RefreshVisual(*entity);
    }
}

}  // namespace game
