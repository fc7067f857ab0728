/*
 * Combines the shared interfaces into concrete producers. Code can find all of them except the
 * energy generator as IProducingComponent, which also brings level and experience. An entity can
 * have only one such producer, because a second would claim the same interface key and Add would
 * throw.
 */
#pragma once

#include "simulation/components/component_interfaces.h"
#include "simulation/components/entity_component.h"

// Costs, durations and experience are those of the present level.
namespace game {

struct ResourceSourceComponent : EntityComponent, IProducingComponent, IHasResourcesCost, IHasDuration {};

struct ProductSourceComponent : EntityComponent, IProducingComponent, IHasResourcesCost, IHasDuration {
    // Not the IsFinished of IUpdatableEntity, which this class doesn't inherit.
    bool IsFinished = false;  // no production is left
};

// Works through the levels of its rank, and then rests. After each rest it gets a star. With enough stars, its rank
// rises.
struct SourceGeneratorComponent : EntityComponent, IProducingComponent, IHasResourcesCost {
    bool IsOnTimeout = false;
    bool IsActive = false;
    int Rank = 0;
    int RankProgress = 0;
    // A field of its own and not IHasDuration, so looking up that interface doesn't find this
    // component.
    int Duration = 0;
};

struct RandomSourceGeneratorComponent : EntityComponent, IProducingComponent, IHasResourcesCost {
    // Also outside IHasDuration; read it through this class.
    int Duration = 0;
};

struct TwistedGeneratorComponent : EntityComponent, IProducingComponent, IHasResourcesCost, IHasDuration {
    int ReloadLevel = 0;
    bool IsOnTimeout = false;
    bool UseAlternativeRewards = false;
    bool IsReloadInstantCompleted = false;
};

struct MainLiveOpsResourceSourceComponent : EntityComponent,
                                            IProducingComponent,
                                            IHasResourcesCost,
                                            IHasLifetime,
                                            IHasDuration {};

// Has the same bases as the component above, but its own class key, so the two can be told apart.
struct MainLiveOpsSourceGeneratorComponent : EntityComponent,
                                             IProducingComponent,
                                             IHasResourcesCost,
                                             IHasLifetime,
                                             IHasDuration {};

// Has no IHasResourcesCost, so there is no RequiredResources list to read.
struct CollectionSourceComponent : EntityComponent, IProducingComponent, IHasDuration {};

struct EnergyGeneratorComponent : EntityComponent {
    int CurrentEnergy = 0;
    int EnergyLeft = 0;
    int MaxCapacity = 0;
    float TimeFromLastEnergy = 0;
    float TimeToFill = 0;
    float SecondsPerEnergy = 0;
    bool WaitingForReset = false;

    // Tests for equality: 5 of 5 is filled, 6 of 5 is not. A new component, with 0 of 0, counts as
    // filled.
    bool IsFilled() const { return CurrentEnergy == MaxCapacity; }
};

}  // namespace game
