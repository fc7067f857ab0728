#pragma once

#include <string>

#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class IEnergyService;
class IWallet;
class PlayerExperienceService;

// The rewards for a merge. Undoing the merge takes them back.
class MergeRewards {
public:
    MergeRewards(const PlayerExperienceService& experience, IWallet& wallet, IEnergyService& energy,
                 AnalyticsService& analytics)
        : _experience(experience), _wallet(wallet), _energy(energy), _analytics(analytics) {}

    // The rewards for creating these entities.
    static RewardEntries Of(const Entities& created);
    // The rewards without the experience that the player can't get, because the bar of the last level is full.
    RewardEntries GainFrom(RewardEntries rewards) const;
    // Takes as much as the player still has. A level that he has reached stays; the experience that it took is owed.
    void TakeBack(const RewardEntries& rewards);

private:
    void TakeBack(const std::string& id, int amount);

    const PlayerExperienceService& _experience;
    IWallet& _wallet;
    const IEnergyService& _energy;
    AnalyticsService& _analytics;
};

}  // namespace game
