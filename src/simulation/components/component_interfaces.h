#pragma once

#include <vector>

#include "engine/records/describe.h"
#include "framework/rewards/reward_entry.h"

// The data that several component classes share. A rule written against one of these works for every kind of entity
// that carries it: entity.Get<IUpdatableEntity>().TimeLeft. Times are seconds.
namespace game {

struct RewardUnitConfig;
struct SourceLevelConfig;

struct IUpdatableEntity {
    virtual ~IUpdatableEntity() = default;

    bool IsActive = false;  // the timer runs
    bool IsFinished = false;
    float TotalTime = 0;
    float TimeLeft = 0;

    // Winds the timer up without starting it.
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
    std::vector<RewardEntry> Rewards;  // ready to be handed out
};

struct IHasWeightedRewards : virtual IHasRewards {
    std::vector<const RewardUnitConfig*> PossibleRewards;  // what Rewards are drawn from
};

struct IHasAvailableRewards : virtual IHasRewards {
    std::vector<RewardEntry> AvailableRewards;  // what the player chooses from
};

enum class ProducingState { None, Idle, InProgress, Ready };
ENUM_NAMES(ProducingState, None, Idle, InProgress, Ready)

struct IProducingComponent : IHasLevel, IHasExperience {
    ProducingState State = ProducingState::None;
    std::vector<const SourceLevelConfig*> Configs;  // by level
};

}  // namespace game
