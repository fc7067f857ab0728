/*
 * Turns the separate offer tables of an old save into one list of typed records, and later
 * corrects the types in that list. JoinOfferTables hands the Offers section to OfferTables, whose
 * Join fills the active and completed lists and returns the new section. GiveOffersTheirTypes
 * works on the joined form, so it has to run after that. Both take an offer's type from its id
 * through OfferTypeOf and set it with StartAs. An unreadable date throws a DataError out of the
 * step instead of making it return false.
 */
#include <algorithm>
#include <set>

#include "engine/records/data_error.h"
#include "engine/strings/strings.h"
#include "engine/time/world_clock.h"
#include "migrations/old_records.h"
#include "migrations/old_save.h"
#include "migrations/steps/steps.h"

using namespace engine;

namespace game::migration {
namespace {

// The numbers of OfferStatus at the time of these steps.
enum StoredOfferStatus { kAwaitingStart = 1, kActive = 4, kRewards = 5, kCooldown = 6, kFinished = 9 };

constexpr std::string_view kBaseOffer = "Model.Offers.BaseOfferData";
constexpr std::string_view kChainOffer = "Model.Offers.ChainOfferData";
constexpr std::string_view kPiggyBankOffer = "Model.Offers.PiggyBankOfferData";
constexpr std::string_view kDoubleOffer = "Model.Offers.DoubleOfferData";

// Only one offer of each group may be active.
constexpr std::string_view kOfferFamilies[] = {"wands_offer_", "house_resources_", "level_reach_", "harbor_offer_",
                                               "open_territory_"};

// The ids are matched literally, with the spelling used in the saves. A chain offer isn't
// recognized here and comes out as kBaseOffer; AddChainOffer passes its type directly.
std::string_view OfferTypeOf(const Json& id) {
    if (id == "piggi_bank_base_energy") return kPiggyBankOffer;
    if (id == "double_offer_1" || id == "double_offer_2") return kDoubleOffer;
    return kBaseOffer;
}

// Changes the offer's type, and adds the members that a new offer of this type has.
void StartAs(Json& offer, std::string_view type) {
    offer["$type"] = TypeTag(type);
    if (type == kPiggyBankOffer) {
        offer["Progress"] = 0;
        offer["ShowNotification"] = false;
    }
    if (type == kDoubleOffer) offer["BoughtIndexes"] = Json::List();
}

DateTime ToDate(const Json& value) {
    DateTime date;
    if (!TextForm<DateTime>::Read(date, value.AsText())) throw DataError(value.ToText(), "expected a date");
    return date;
}

// Converts the tables for the different kinds of offers to one list of typed records. Each id is active only once.
class OfferTables {
public:
    // Keeps a reference, so the old section must outlive this object and stay unchanged until Join
    // returns.
    explicit OfferTables(const Json& old) : _old(old) {}

    // The order decides which record wins when an id is in several tables, because later calls
    // skip ids that are already active. Piggy banks and double offers go first to keep their own
    // progress. After them a launched offer beats one waiting for launch, and that beats one on
    // cooldown.
    Json Join() {
        AddChainOffer();
        AddPiggyBanks();
        AddDoubleOffers();
        for (const Json& id : List("LaunchedContinuousOffers"))
            AddPlain(id.AsText(), kActive, 1, ExpirationOf(id.AsText()));
        for (const Json& id : List("CachedForLaunch"))
            AddPlain(id.AsText(), kAwaitingStart, 0, ExpirationOf(id.AsText()));
        for (const Json& cooldown : List("CooldownData")) {
            AddPlain(cooldown.At("OfferId").AsText(), kCooldown, 1, ToDate(cooldown.At("CooldownExpirationDate")));
        }
        return Json::Object{
            {"ActiveOffers", _active}, {"CompletedOffers", _completed}, {"PurchasedOffers", List("PurchasedOffers")}};
    }

private:
    void AddChainOffer() {
        for (const auto& [key, old] : Table("ChainOffersData")) {
            // Only the first chain offer with status 1 is taken over; the rest are dropped.
            if (ToInt(old.At("Status")) != 1) continue;
            Json& offer = Add(kChainOffer, key, kActive, 0, ExpirationOf(key));
            // The table key is needed by Add and ExpirationOf to look up launches and date, so the
            // common id replaces it only afterwards.
            offer["ID"] = "chain_offer";
            offer["GroupTag"] = "Chain";
            CopyMembers(
                old, offer,
                {"Progress", "RewardIndex", "IssuedRewardsIndices", "ClaimedRewardsIndices", "MainRewardIssued"});
            return;
        }
    }

    void AddPiggyBanks() {
        for (const auto& [id, old] : Table("PiggyBankOffersData")) {
            if (IsActive(id)) continue;
            CopyMembers(old, Add(kPiggyBankOffer, id, StatusOf(old, kFinished), 0, ExpirationOf(id)), {"Progress"});
        }
    }

    void AddDoubleOffers() {
        for (const auto& [id, old] : Table("DoubleOffersData")) {
            if (IsActive(id)) continue;
            CopyMembers(old, Add(kDoubleOffer, id, StatusOf(old, kRewards), 0, ExpirationOf(id)), {"BoughtIndexes"});
        }
    }

    // The first offer of a group stays active. All others count as completed.
    void AddPlain(const std::string& id, StoredOfferStatus status, int defaultLaunches, DateTime expiration) {
        // With "wands_offer_1" launched and "wands_offer_2" on cooldown, the first becomes active
        // and enters its group in _activeFamilies, and the second goes to _completed. An id that
        // belongs to no group is just added.
        if (IsActive(id)) return;
        auto isFamily = [&](std::string_view family) { return Contains(id, family); };
        if (std::ranges::any_of(_activeFamilies, isFamily)) return _completed.push_back(id);
        auto family = std::ranges::find_if(kOfferFamilies, isFamily);
        if (family != std::end(kOfferFamilies)) _activeFamilies.insert(*family);
        Add(OfferTypeOf(id), id, status, defaultLaunches, expiration);
    }

    // Appends a record and returns a reference to it for the type's own members. Use the reference
    // before the next Add, which may move the records as the list grows.
    Json& Add(std::string_view type, const std::string& id, StoredOfferStatus status, int defaultLaunches,
              DateTime expiration) {
        // A stored launch count takes precedence over the default, which is 1 for launched offers
        // and those on cooldown, otherwise 0.
        const Json* launches = Table("LaunchedOffersData").Find(id);
        Json offer = Json::Object{
            {"$type", nullptr},
            {"ID", id},
            {"Status", static_cast<int>(status)},
            {"ExpirationDate", DateValue(expiration)},
            {"GroupTag", ""},
            {"LaunchesCount", launches ? ToInt(*launches) : defaultLaunches},
            {"IsDeactivated", false},
            {"FirstLaunchTime", DateValue(expiration - TimeSpan::FromDays(3))},
        };
        StartAs(offer, type);
        return _active.AsList().emplace_back(std::move(offer));
    }

    // The old status 3 depends on the kind of offer: a piggy bank becomes kFinished, a double
    // offer kRewards. Unknown numbers count as awaiting their start.
    static StoredOfferStatus StatusOf(const Json& old, StoredOfferStatus whenOver) {
        switch (ToInt(old.At("Status"))) {
            case 1: return kActive;
            case 2: return kRewards;
            case 3: return whenOver;
            default: return kAwaitingStart;
        }
    }

    bool IsActive(std::string_view id) { return FindWith(_active, "ID", id) != nullptr; }

    DateTime ExpirationOf(std::string_view key) const {
        const Json* date = Table("ExpirationDates").Find(key);
        // An offer without a stored date expires at the moment of the migration.
        return date ? ToDate(*date) : UtcNow();
    }

    // Empty when the save has no such table.
    const Json::Object& Table(std::string_view name) const {
        // Static, because the function returns a reference that has to stay valid when the table
        // is absent.
        static const Json::Object none;
        const Json& table = MemberOrNull(_old, name);
        return table.IsNull() ? none : table.AsObject();
    }
    Json::List List(std::string_view name) const {
        const Json& list = MemberOrNull(_old, name);
        return list.IsNull() ? Json::List() : list.AsList();
    }

    const Json& _old;
    Json _active = Json::List();
    Json::List _completed;
    // Holds views of the constants in kOfferFamilies, not of the offer ids, so they can't dangle.
    std::set<std::string_view> _activeFamilies;
};

}  // namespace

// Only tests: a null section is accepted, and otherwise the section has to be there.
bool RequireOffers(OldSave& save) { return save.IsNull("Offers") || save.Section("Offers"); }

bool JoinOfferTables(OldSave& save) {
    if (save.IsNull("Offers")) return true;
    Json* offers = save.Section("Offers");
    if (!offers) return false;
    // An existing ActiveOffers member means that the tables are already joined. Join builds its
    // complete result before the assignment replaces the section it reads from.
    if (!offers->AsObject().Contains("ActiveOffers")) *offers = OfferTables(*offers).Join();
    return true;
}

bool GiveOffersTheirTypes(OldSave& save) {
    // A null section gives false here, while JoinOfferTables accepts it.
    if (save.IsNull("Offers")) return false;
    Json* offers = save.Section("Offers");
    if (!offers || !KeepOnly(*offers, {"ActiveOffers", "CompletedOffers", "PurchasedOffers"})) return false;
    for (Json& old : offers->At("ActiveOffers").AsList()) {
        std::string_view type = OfferTypeOf(MemberOrNull(old, "ID"));
        // Base offers and offers with the right type stay untouched. This also spares the chain
        // offer, whose id maps to kBaseOffer.
        if (type == kBaseOffer || MemberOrNull(old, "$type") == TypeTag(type)) continue;
        Json offer;
        // Only the members common to all types are carried over, and StartAs adds the rest afresh.
        // A "double_offer_1" stored with another type thus ends up with empty BoughtIndexes.
        CopyMembers(old, offer,
                    {"$type", "ID", "Status", "ExpirationDate", "GroupTag", "LaunchesCount", "IsDeactivated",
                     "FirstLaunchTime"});
        StartAs(offer, type);
        old = std::move(offer);
    }
    return true;
}

}  // namespace game::migration
