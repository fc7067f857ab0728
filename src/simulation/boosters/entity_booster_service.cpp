/*
 * Takes a booster on the board from the player's request, through the confirmation window, to its
 * effect. Each UseBooster finds the entities by cell, checks them and hands the window a cancel
 * and a confirm function. A confirmed use clears MovingEntity, goes through IBoosterService,
 * destroys the booster's entity and plays the effect last. Cancelling changes something only for a
 * target booster, which PutBack returns.
 */
#include "simulation/boosters/entity_booster_service.h"

#include "board/entities/destroy_commands.h"
#include "board/merging/clear_current_merge_command.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "features/buildings/i_product_service.h"
#include "framework/commands/i_commands_processor.h"
#include "map/i_entity_map.h"
#include "save/config/entities/character_configs.h"
#include "simulation/boosters/booster_animation_helper.h"
#include "simulation/boosters/booster_kinds.h"
#include "simulation/boosters/i_booster_service.h"
#include "simulation/boosters/i_booster_windows.h"
#include "simulation/components/item_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"

namespace game {

namespace {

// Gives null for an empty cell, for an entity without the component and for a component whose
// Booster is null, so callers need to test only one pointer.
std::shared_ptr<Booster> BoosterOf(const EntityPtr& entity) {
    const auto* component = entity ? entity->Find<BoosterComponent>() : nullptr;
    return component ? component->Booster : nullptr;
}

}  // namespace

void EntityBoosterService::UseBooster(engine::Vector2Int cell) {
    EntityPtr entity = _map.GetEntityOnCell(cell);
    std::shared_ptr<Booster> booster = BoosterOf(entity);
    // The null test must come first, since Usage is called through the pointer. A target booster
    // is refused here as well.
    if (!booster || booster->Usage() != BoosterUsage::General)
        return engine::LogError("Failed to use general booster!");
    // Nothing has changed yet, so cancel has nothing to undo. The confirm function copies the
    // shared pointer, which keeps the booster alive while the window is open, but it holds this as
    // a plain pointer, so the service must outlive the window.
    _windows.Ask(booster, [] {}, [=, this] { ConfirmGeneral(entity, booster); });
}

void EntityBoosterService::UseBooster(engine::Vector2Int cell, engine::Vector2Int targetCell) {
    EntityPtr entity = _map.GetEntityOnCell(cell);
    // The cast gives null both for no booster and for one that isn't a target booster, so the test
    // below covers both.
    auto booster = std::dynamic_pointer_cast<TargetBooster>(BoosterOf(entity));
    EntityPtr target = _map.GetEntityOnCell(targetCell);
    if (!booster || !target) return;

    // Comes before CanUse, so the highlight call is made even when the booster then refuses the
    // target.
    if (booster->Config->Class == ProductSourceCooldownBooster::kClass) _products.HighlightAvailableEntities(false);
    if (!booster->CanUse(entity, target)) return;
    _state.ResetMovingEntity = false;  // while the window is open, the booster hovers over the target
    _windows.Ask(booster, [=, this] { PutBack(entity); }, [=, this] { ConfirmOnTarget(entity, booster, target); });
}

void EntityBoosterService::ConfirmGeneral(const EntityPtr& entity, const std::shared_ptr<Booster>& booster) {
    // Cleared first, so that the state no longer refers to an entity that is about to be
    // destroyed.
    _state.MovingEntity = nullptr;
    _boosters.UseGeneralBooster(booster);
    UseUp(entity);
    // Without a view there is no owner to play the effect on. The booster has been used by then,
    // so only the effect is skipped.
    if (!entity->View) return;
    engine::Guarded("booster effect",
                    [&] { _animations->PlayBoosterEffect(booster->Config->Class, entity->View->Owner()); });
}

void EntityBoosterService::ConfirmOnTarget(const EntityPtr& entity, const std::shared_ptr<TargetBooster>& booster,
                                           const EntityPtr& target) {
    // The target may have finished by itself while the window was open. Then the player keeps the booster.
    if (!booster->IsTargetValid(*target)) {
        // No use or destroy command has run at this point, so returning here leaves the booster's
        // entity in existence.
        PutBack(entity);
        booster->ShowRefusal();
        return;
    }
    _state.MovingEntity = nullptr;
    _boosters.UseTargetBooster(booster, target);
    UseUp(entity);
    engine::Guarded("booster effect", [&] { _animations->PlayTargetEffect(booster->Config->Class, target); });
}

void EntityBoosterService::PutBack(const EntityPtr& entity) {
    // Runs without a save, unlike the destruction in UseUp. The booster is passed both as the only
    // entity to merge and as the moving one.
    _commands.ExecuteWithoutSave(ClearCurrentMergeCommand{.EntitiesToMerge = {entity}, .MovingEntity = entity})
        .Forget();
}

// The view disappears at once, because the booster's own effect replaces it.
void EntityBoosterService::UseUp(const EntityPtr& entity) {
    _commands.Execute(DestroyEntityCommand{entity, "booster_used", DelayDestroyMethod{}}).Forget();
}

}  // namespace game
