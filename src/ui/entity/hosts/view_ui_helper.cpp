/*
 * Decides which event badge stands over an entity, and creates the bubble for it.
 * ChooseLiveOpsBadge asks the main live op, then that live op's battle pass, then any battle pass,
 * and the first match wins. The helpers before it compare the entity with the ways in which an
 * event progresses. No result is kept here, so a badge reflects the indications at the moment of
 * the call.
 */
#include "ui/entity/hosts/view_ui_helper.h"

#include <algorithm>

#include "liveops/framework/i_live_ops_indications.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/game_entity_config.h"
#include "save/constants.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/collection_types.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubbles/live_ops_bubble_view_model.h"

using namespace engine;

namespace game {

namespace {

// An energy entry with amount 0 gives true if zeroCounts is set and false otherwise. An entity
// without a cost component gives false.
bool CostsMainEnergy(const GameEntity& entity, bool zeroCounts) {
    const auto* cost = entity.Find<IHasResourcesCost>();
    return cost && std::ranges::any_of(cost->RequiredResources, [zeroCounts](const RewardEntry& entry) {
               return entry.ResourceID == Constants::kEnergyId && (zeroCounts || entry.Amount > 0);
           });
}

bool Advances(const GameEntity& entity, const MainLiveOpIndication& liveOp, MapLevelType level) {
    if (!liveOp.IsRunning || std::ranges::count(liveOp.IslandIds, level) == 0) return false;
    bool isShow = liveOp.Type == LiveOpsType::PelkoShow;
    // A PelkoShow accepts a cost of zero energy, but gives no badge at its last step. Other live
    // ops need an amount above 0 and ignore the step.
    return !(isShow && liveOp.IsAtLastStep) && CostsMainEnergy(entity, isShow);
}

bool Advances(const GameEntity& entity, BattlePassIndication::Listener listener) {
    using enum BattlePassIndication::Listener;
    switch (listener) {
        case CollectionOpened: return IsCollection(entity.Type);
        case EntitiesActivation: return !entity.IsActive && entity.Type != EntityType::House;
        case EntitiesMerge: return entity.IsActive && !entity.Config->MergedID.empty();
        case EnergySpent: return CostsMainEnergy(entity, true);
        case Other: break;
    }
    return false;
}

std::optional<LiveOpsBadge> BadgeOf(const std::optional<BattlePassIndication>& pass, const GameEntity& entity) {
    if (!pass || !pass->IsRunning) return std::nullopt;
    // The filter is optional: when it is unset, the listeners alone decide.
    if (pass->IsEntityListenable && !pass->IsEntityListenable(entity.Id())) return std::nullopt;
    // One fitting listener is enough, and the badge is the same whichever it is.
    for (auto listener : pass->ProgressListeners) {
        if (Advances(entity, listener)) return LiveOpsBadge{pass->Type, pass->VisualType};
    }
    return std::nullopt;
}

}  // namespace

std::optional<LiveOpsBadge> ChooseLiveOpsBadge(const ILiveOpsIndications& liveOps, MapLevelType level,
                                               const GameEntity& entity) {
    if (auto main = liveOps.MainLiveOp()) {
        if (Advances(entity, *main, level)) return LiveOpsBadge{main->Type, main->Type};
        // Reached when the main live op runs elsewhere or gains nothing from this entity. Without
        // a main live op, its pass isn't asked at all.
        if (auto badge = BadgeOf(liveOps.BattlePassOfMainLiveOp(), entity)) return badge;
    }
    return BadgeOf(liveOps.AnyBattlePass(), entity);
}

LiveOpsBubbleViewModel* ViewUIHelper::CreateLiveOpsUI(const GameEntity& entity, Object& parent,
                                                      const BubbleData& placement) const {
    std::optional<LiveOpsBadge> badge = ChooseLiveOpsBadge(_liveOps, _mapLevels.GetLevelType(), entity);
    if (!badge) return nullptr;
    auto& bubble = _factory.Create<LiveOpsBubbleViewModel>(_settings.LiveOpsActiveBubble, parent, placement);
    bubble.Init(badge->Type, badge->VisualType);
    return &bubble;
}

}  // namespace game
