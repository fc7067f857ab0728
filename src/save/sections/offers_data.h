/*
 * Describes the saved state of the offers. Each kind of offer extends a common base, and the
 * active ones sit together in one list of base pointers, while completed and purchased offers are
 * kept only as strings. A field reaches the save through the RECORD list of its struct, so a new
 * field must be added there too.
 */
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/time/date_time.h"
#include "save/store/section_provider.h"

namespace game {

enum class OfferStatus {
    None,
    AwaitingStart,
    AwaitingIsland,
    AwaitingTrigger,
    Active,
    Rewards,
    Cooldown,
    LastShow,
    WaitingLastShow,
    Finished
};
ENUM_NAMES(OfferStatus, None, AwaitingStart, AwaitingIsland, AwaitingTrigger, Active, Rewards, Cooldown, LastShow,
           WaitingLastShow, Finished)

// The state of one offer.
struct BaseOfferData {
    // Makes the type polymorphic, so the real kind of an offer can be told from a base pointer.
    virtual ~BaseOfferData() = default;

    std::string ID;
    OfferStatus Status = OfferStatus::None;
    engine::DateTime ExpirationDate;
    int LaunchesCount = 0;
    bool IsDeactivated = false;
    engine::DateTime FirstLaunchTime;
    bool Showed = false;
    RECORD(BaseOfferData, ID, Status, ExpirationDate, LaunchesCount, IsDeactivated, FirstLaunchTime, Showed)
};

struct ChainOfferData : BaseOfferData {
    int Progress = 0;
    int RewardIndex = 0;
    std::vector<int> IssuedRewardsIndices;
    std::vector<int> ClaimedRewardsIndices;
    bool MainRewardIssued = false;
    // The base is named first, so its fields needn't be repeated here.
    RECORD_FROM(BaseOfferData, ChainOfferData, Progress, RewardIndex, IssuedRewardsIndices, ClaimedRewardsIndices,
                MainRewardIssued)
};

struct PiggyBankOfferData : BaseOfferData {
    int Progress = 0;
    bool ShowNotification = false;
    RECORD_FROM(BaseOfferData, PiggyBankOfferData, Progress, ShowNotification)
};

struct DoubleOfferData : BaseOfferData {
    std::vector<std::string> BoughtIndexes;
    RECORD_FROM(BaseOfferData, DoubleOfferData, BoughtIndexes)
};

// Has no fields of its own, but is a separate type with a separate name in the saves.
struct OfferEnergyGeneratorData : BaseOfferData {
    RECORD_FROM(BaseOfferData, OfferEnergyGeneratorData)
};

struct OffersData {
    // Pointers, since storing the offers by value would cut off the fields of the derived kinds.
    std::vector<std::shared_ptr<BaseOfferData>> ActiveOffers;
    std::vector<std::string> CompletedOffers;
    std::vector<std::string> PurchasedOffers;

    // Among the active ones; null when there is none.
    std::shared_ptr<BaseOfferData> Find(std::string_view id) const;

    static const engine::RecordTable& NamedTypes();
    RECORD(OffersData, ActiveOffers, CompletedOffers, PurchasedOffers)
};

class OffersDataProvider : public SectionProvider<OffersData, "Offers"> {};

}  // namespace game
