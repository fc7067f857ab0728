#pragma once

#include <vector>

#include "engine/records/describe.h"
#include "framework/rewards/reward_entry.h"

// Data that several component classes have in common. Code that uses one of these interfaces works for every kind of
// entity that has it: entity.Get<IUpdatableEntity>().TimeLeft. Times are in seconds.
namespace game {

struct RewardUnitConfig;
struct SourceLevelConfig;

struct IUpdatableEntity {
    virtual ~IUpdatableEntity() = default;

    bool IsActive = false;  // the timer is running
    bool IsFinished = false;
    float TotalTime = 0;
    float TimeLeft = 0;

    // Sets the timer to this time, but doesn't start it.
    void SetTime(float seconds) { TotalTime = TimeLeft = seconds; }
};

struct IHasLevel {
    int CurrentLevel = 0;
    int MaxLevel = 0;

    bool IsOnLastLevel() const { return CurrentLevel >= MaxLevel - 1; }
};

struct IHasExperience {
    int Experience = 0;
};

struct IHasDuration {
    float Duration = 0;
};

struct IHasLifetime {
    int Lifetime = 0;
};

struct IHasResourcesCost {
    std::vector<RewardEntry> RequiredResources;
};

struct IHasRewards {
    std::vector<RewardEntry> Rewards;  // can be given to the player
};

struct IHasWeightedRewards : virtual IHasRewards {
    std::vector<const RewardUnitConfig*> PossibleRewards;  // Rewards are drawn from these
};

struct IHasAvailableRewards : virtual IHasRewards {
    std::vector<RewardEntry> AvailableRewards;  // the player chooses from these
};

enum class ProducingState { None, Idle, InProgress, Ready };
ENUM_NAMES(ProducingState, None, Idle, InProgress, Ready)

struct IProducingComponent : IHasLevel, IHasExperience {
    ProducingState State = ProducingState::None;
    std::vector<const SourceLevelConfig*> Configs;  // by level
};

}  // namespace game
