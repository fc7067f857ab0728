/*
 * Decides which component classes an entity consists of, from its type alone, and adds them to the
 * entity's component container. The switch is the whole table: each group of cases adds its row
 * and returns at once, so no type gets the components of two rows. EntityCreator calls it for a
 * bare entity, before a processor has touched it, so new and loaded entities of one type start
 * with the same set. Types that need no components return quietly, and a value without a case ends
 * in an exception.
 */
#include "simulation/entities/components_by_type.h"

#include <stdexcept>

#include "engine/strings/format.h"
#include "simulation/components/building_components.h"
#include "simulation/components/collection_components.h"
#include "simulation/components/entity_components.h"
#include "simulation/components/item_components.h"
#include "simulation/components/producer_components.h"
#include "simulation/components/timer_components.h"

namespace game {

namespace {

// The fold over the comma operator calls Add once for each class, strictly from left to right, so
// the order of the template arguments is the order of adding. AddEach<StubComponent, ManualTimer>
// adds StubComponent first and ManualUpdatableComponent second.
template <class... Components>
void AddEach(EntityComponents& components) {
    (components.Add<Components>(), ...);
}

}  // namespace

// The order is that of the data processors: first the main component, then its timer, then its rewards.
void AddComponentsOfType(EntityComponents& to, EntityType type) {
    using ManualTimer = ManualUpdatableComponent;
    using LevelTimer = UpdatableByLevelComponent;
    using LevelRewards = CollectionByLevelComponent;
    using WeightedRewards = WeightedCollectionHolderComponent;

    // There is no default label, so a compiler that warns about unhandled enumerators can point at
    // a type that was added to the enum but not here.
    switch (type) {
        case EntityType::Stub: return AddEach<StubComponent, ManualTimer>(to);
        case EntityType::ResourceSource:
        case EntityType::AreaLockingResourceSource:
            return AddEach<ResourceSourceComponent, LevelTimer, LevelRewards>(to);
        // Differs from the row above only in its rewards: ExtraCollectionByLevelComponent takes
        // the place of CollectionByLevelComponent.
        case EntityType::StaticResourceSource:
            return AddEach<ResourceSourceComponent, LevelTimer, ExtraCollectionByLevelComponent>(to);
        case EntityType::ProductResourceSource: return AddEach<ProductSourceComponent, ManualTimer, LevelRewards>(to);
        case EntityType::SourceGenerator:
        case EntityType::ProductSourceGenerator:
        case EntityType::StaticSourceGenerator:
            return AddEach<SourceGeneratorComponent, ManualTimer, WeightedRewards>(to);
        case EntityType::StaticRandomSourceGenerator:
            return AddEach<RandomSourceGeneratorComponent, ManualTimer, WeightedRewards>(to);
        case EntityType::TwistedParkSource: return AddEach<TwistedGeneratorComponent, ManualTimer, WeightedRewards>(to);
        case EntityType::EnergyGenerator: return AddEach<EnergyGeneratorComponent, ManualTimer>(to);
        case EntityType::LiveOpsResourceSource:
            return AddEach<MainLiveOpsResourceSourceComponent, LevelTimer, TemporaryEntityComponent, LevelRewards>(to);
        case EntityType::LiveOpsSourceGenerator:
            return AddEach<MainLiveOpsSourceGeneratorComponent, LevelTimer, TemporaryEntityComponent, WeightedRewards>(
                to);
        // OutdatedEntityComponent comes after the rewards here, while TemporaryEntityComponent in
        // the two rows above comes before them.
        case EntityType::LiveOpsCollectionSource:
            return AddEach<CollectionSourceComponent, LevelTimer, LevelRewards, OutdatedEntityComponent>(to);

        case EntityType::Collection:
        case EntityType::TwistedHealingItemCollection: return AddEach<SelfCollectionComponent>(to);
        case EntityType::FixedCollection: return AddEach<FixedCollectionComponent>(to);
        case EntityType::AnimalsCollection: return AddEach<AnimalsCollectionComponent>(to);
        case EntityType::ChoiceCollection: return AddEach<ChoiceCollectionComponent>(to);
        case EntityType::SelectionCollection: return AddEach<SelectionCollectionComponent>(to);

        case EntityType::House:
            return AddEach<HouseComponent, ManufacturingComponent, ManualTimer, WeightedRewards>(to);
        case EntityType::Aviary: return AddEach<AviaryComponent, ManualTimer, WeightedRewards>(to);
        case EntityType::ZooBuilding: return AddEach<BuildingComponent, ManualTimer>(to);
        case EntityType::Harbor: return AddEach<HarborComponent>(to);
        case EntityType::Character: return AddEach<CharacterComponent, ManualTimer>(to);
        case EntityType::Builder: return AddEach<SuperWorkerComponent>(to);
        case EntityType::UniversalMerge: return AddEach<UniversalMergeEntityComponent>(to);
        case EntityType::Booster: return AddEach<BoosterComponent>(to);

        // These types are valid without components. They need their own return, because otherwise
        // creating a Goods entity, for example, would run into the exception below.
        case EntityType::Collectable:
        case EntityType::Animal:
        case EntityType::AutoCollectable:
        case EntityType::Goods:
        case EntityType::Tool:
        case EntityType::AuxiliaryTool:
        case EntityType::TwistedHealingItem:
        case EntityType::StaticObject:
        case EntityType::IslandFlag: return;
    }
    // Reached only when no case matches, since each case returns, for example when a number
    // outside the enum was cast to EntityType.
    throw std::out_of_range(engine::Format("{0} is no type of entity.", type));
}

}  // namespace game
