#pragma once

#include <string>

#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class IEnergyService;
class IWallet;
class PlayerExperienceService;

// What a merge pays, and what its undo takes back.
class MergeRewards {
public:
    MergeRewards(const PlayerExperienceService& experience, IWallet& wallet, IEnergyService& energy,
                 AnalyticsService& analytics)
        : _experience(experience), _wallet(wallet), _energy(energy), _analytics(analytics) {}

    // For the things that it has made.
    static RewardEntries Of(const Entities& created);
    // What the player will have gained by them: a full bar at the last level takes in no more experience.
    RewardEntries GainFrom(RewardEntries rewards) const;
    // As far as the player still has them. A level that was reached stays, and what it took of the experience is owed.
    void TakeBack(const RewardEntries& rewards);

private:
    void TakeBack(const std::string& id, int amount);

    const PlayerExperienceService& _experience;
    IWallet& _wallet;
    const IEnergyService& _energy;
    AnalyticsService& _analytics;
};

}  // namespace game
