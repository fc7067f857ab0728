#pragma once

#include <cstddef>
#include <type_traits>

namespace game {

template <class... Types>
struct ComponentList {
    static constexpr size_t kCount = sizeof...(Types);

    // kCount for a type that isn't in the list.
    template <class T>
    static consteval size_t IndexOf() {
        size_t index = 0;
        (void)((std::is_same_v<T, Types> || (++index, false)) || ...);
        return index;
    }
};

// A component is found by its own class, and by those of its base classes that are in this list; never by another
// component class.
using ComponentInterfaces =
    ComponentList<struct IUpdatableEntity, struct IHasLevel, struct IHasExperience, struct IHasDuration,
                  struct IHasLifetime, struct IHasResourcesCost, struct IHasRewards, struct IHasWeightedRewards,
                  struct IHasAvailableRewards, struct IProducingComponent>;

using ComponentClasses = ComponentList<
    // timer_components.h
    struct ManualUpdatableComponent, struct UpdatableByLevelComponent, struct TemporaryEntityComponent,
    struct SuperWorkerComponent,
    // producer_components.h
    struct ResourceSourceComponent, struct ProductSourceComponent, struct SourceGeneratorComponent,
    struct RandomSourceGeneratorComponent, struct TwistedGeneratorComponent, struct MainLiveOpsResourceSourceComponent,
    struct MainLiveOpsSourceGeneratorComponent, struct CollectionSourceComponent, struct EnergyGeneratorComponent,
    // collection_components.h
    struct CollectionByLevelComponent, struct ExtraCollectionByLevelComponent, struct WeightedCollectionHolderComponent,
    struct SelfCollectionComponent, struct AnimalsCollectionComponent, struct ChoiceCollectionComponent,
    struct SelectionCollectionComponent, struct FixedCollectionComponent, struct CollectionHolderComponent,
    // building_components.h
    struct HouseComponent, struct ManufacturingComponent, struct AviaryComponent, struct BuildingComponent,
    struct CharacterComponent, struct HarborComponent,
    // item_components.h
    struct BoosterComponent, struct OutdatedEntityComponent, struct StubComponent,
    struct UniversalMergeEntityComponent>;

inline constexpr size_t kComponentKeyCount = ComponentClasses::kCount + ComponentInterfaces::kCount;

// The number of a class or an interface. The classes have the lower numbers.
template <class T>
consteval size_t ComponentKeyOf() {
    constexpr size_t asClass = ComponentClasses::IndexOf<T>();
    constexpr size_t key = asClass < ComponentClasses::kCount ? asClass : asClass + ComponentInterfaces::IndexOf<T>();
    static_assert(key < kComponentKeyCount, "List the component or interface in component_keys.h.");
    return key;
}

}  // namespace game
