/*
 * Checks one house or aviary by searching the state's entities again each time, so no trigger
 * keeps a pointer to a building that may be gone. Each Init names the event that can change the
 * answer, and Holds reads the component as it stands then. A building that isn't found counts as
 * not holding.
 */
#include "liveops/framework/triggers/kinds/building_triggers.h"

#include "framework/events/catalogue/animal_events.h"
#include "framework/events/catalogue/building_events.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

namespace {

// Stops at the first entity with both this type and this id. The result is null if there is none,
// so callers test it before they read a field.
template <class Component>
const Component* FindBuilding(const GameState& state, EntityType type, const std::string& id) {
    for (const EntityPtr& entity : state.Entities) {
        if (entity->Type == type && entity->Id() == id) return entity->Find<Component>();
    }
    return nullptr;
}

}  // namespace

void HouseUnlockedTrigger::Init() { ProcessOn<HouseBuiltRewardsCollectedEvent>(); }

bool HouseUnlockedTrigger::Holds() const {
    const auto* house = FindBuilding<HouseComponent>(_state, EntityType::House, _houseId);
    return house && house->IsBuiltRewardReceived;
}

void HousePartBuiltTrigger::Init() { ProcessOn<HousePartBuiltEvent>(); }

bool HousePartBuiltTrigger::Holds() const {
    const auto* house = FindBuilding<HouseComponent>(_state, EntityType::House, _target.Id);
    return house && house->ElementCount >= _target.Number;
}

void AviaryUnlockedTrigger::Init() { ProcessOn<AviaryUnlockedEvent>(); }

bool AviaryUnlockedTrigger::Holds() const {
    const auto* aviary = FindBuilding<AviaryComponent>(_state, EntityType::Aviary, _aviaryId);
    return aviary && aviary->IsUnlocked;
}

void AviarySettleTrigger::Init() { ProcessOn<AviaryAnimalAddedEvent>(); }

// Equality, not a minimum as for house parts: with "aviary_1,3" this is true at 3 animals and
// false again at 4.
bool AviarySettleTrigger::Holds() const {
    const auto* aviary = FindBuilding<AviaryComponent>(_state, EntityType::Aviary, _target.Id);
    return aviary && aviary->EntityCount == _target.Number;
}

}  // namespace game
