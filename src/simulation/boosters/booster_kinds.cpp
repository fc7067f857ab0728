/*
 * Applies the effects of the concrete boosters. The two general ones pass their config's values to
 * a service, while the product source booster works on an entity. For that one, IsTargetValid is
 * the shared rule: UseOn, CanUse and FindTargets all rely on it, and SelectEntity then picks among
 * the sources found.
 */
#include "simulation/boosters/booster_kinds.h"

#include <algorithm>

#include "board/moving/move_command.h"
#include "economy/energy/i_energy_service.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/buildings/i_character_product_service.h"
#include "framework/commands/i_commands_processor.h"
#include "save/config/entities/character_configs.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

using namespace engine;

void CharacterProductionBooster::OnUse() { _products.BoostProduction(Config->Duration); }

// Passes the kinds of map as well as the duration, since the free energy applies only to those
// maps.
void FreeEnergyBooster::OnUse() { _energy->AddFreeEnergy(Config->Levels, Config->Duration); }

void ProductSourceCooldownBooster::UseOn(GameEntity& target) {
    // The type is tested before any component is fetched, so an entity of another kind is logged
    // and left unchanged.
    if (target.Type != EntityType::ProductResourceSource) {
        return LogError(Format("Applying booster {0} on {1}", kClass, target.Type));
    }
    auto& timer = target.Get<IUpdatableEntity>();
    // Tested again at the moment of use, because the source may have finished or stopped since it
    // was selected.
    if (!IsTargetValid(target)) {
        return LogError(Format("Can't use {0} booster Source Finished: {1}. Updatable Active: {2}", kClass,
                               target.Get<ProductSourceComponent>().IsFinished, timer.IsActive));
    }
    timer.TimeLeft = 0;  // the worker system finishes it in its next step
}

// Handles the drop as well as answering: a source that can't take the booster shows the refusal,
// and an entity that isn't a source makes the booster move to its cell. Both return false, so the
// caller doesn't use the booster up.
bool ProductSourceCooldownBooster::CanUse(const EntityPtr& boosterEntity, const EntityPtr& target) {
    if (IsTargetValid(*target)) return true;
    if (target->Has<ProductSourceComponent>()) {
        ShowRefusal();
    } else {
        _commands.Execute(MoveCommand{boosterEntity, target->X(), target->Y()}).Forget();
    }
    return false;
}

void ProductSourceCooldownBooster::ShowRefusal() { _toasts->ShowProductSourceBoosterErrorBubble(); }

bool ProductSourceCooldownBooster::IsTargetValid(const GameEntity& entity) const {
    const auto* source = entity.Find<ProductSourceComponent>();
    // The order matters: the timer is fetched only once the entity is known to be an unfinished
    // source, so other entities can be passed in. An inactive timer means there is no wait to cut
    // short.
    return source && !source->IsFinished && entity.Get<IUpdatableEntity>().IsActive;
}

Entities ProductSourceCooldownBooster::FindTargets() const {
    Entities targets;
    // Looks through all entities of the game state; an empty result means there is nothing to use
    // the booster on.
    for (const EntityPtr& entity : _state.Entities) {
        if (IsTargetValid(*entity)) targets.push_back(entity);
    }
    return targets;
}

EntityPtr ProductSourceCooldownBooster::SelectEntity(const Entities& candidates) const {
    // Compares the time left: of sources with 30, 90 and 60 the one with 90 is taken. Among equal
    // times the first wins.
    auto longest = std::ranges::max_element(
        candidates, {}, [](const EntityPtr& entity) { return entity->Get<IUpdatableEntity>().TimeLeft; });
    // An empty list gives null, but callers should test for that before, as UseInstantBooster
    // does.
    return longest != candidates.end() ? *longest : nullptr;
}

}  // namespace game
