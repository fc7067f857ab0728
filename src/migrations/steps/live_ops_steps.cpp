/*
 * Converts the section of the live events through three versions. JoinLiveOps gathers separate
 * event records into one list whose entries carry a "$type", and the two later steps use that type
 * to pick the events they change. Event records are edited as JSON in place, whereas news entries
 * go through a present-day record and are written back separately.
 */
#include "engine/strings/strings.h"
#include "engine/time/world_clock.h"
#include "migrations/old_records.h"
#include "migrations/old_save.h"
#include "migrations/steps/steps.h"
#include "save/sections/news_data.h"

using namespace engine;

namespace game::migration {
namespace {

Json ParkHealingFrom(const Json& old) {
    // One moment for the three dates, so they are equal.
    Json now = DateValue(UtcNow());
    Json event = Json::Object{
        {"$type", TypeTag("Model.LiveOps.ParkHealingData")},
        {"ID", "park_healing"},
        {"Status", 1},  // waiting for its start
        {"ExpirationDate", now},
        {"ExpirationTime", now},
        {"GroupTag", "ParkHealing"},
        {"LaunchesCount", 0},
        {"IsDeactivated", false},
        {"FirstLaunchTime", now},
        {"LastChanceUsed", false},
    };
    // Takes the old value, or the fallback if it is missing or null, so these members never end up
    // null because of a gap in the old record.
    auto take = [&](std::string_view member, const Json& fallback) {
        const Json& value = MemberOrNull(old, member);
        event[member] = value.IsNull() ? fallback : value;
    };
    take("CurrentLevelIndex", 0);
    take("CurrentProgress", 0);
    take("IsTreeAlertActive", false);
    take("IsRewardsShown", false);
    take("HasUnclaimedRewards", false);
    take("PreviousLevelIndex", 0);
    take("PreviousProgress", 0);
    event["InstructionShowed"] = false;
    take("ClaimedRewardsIndices", Json::List());
    return event;
}

// The first word found in the id decides, in this order. An id such as "pass_open_2" gives "open",
// and one without any of the words gives "energy".
std::string BattlePassKindOf(std::string_view oldId) {
    for (const char* kind : {"merge", "open", "activate"}) {
        if (Contains(oldId, kind)) return kind;
    }
    return "energy";
}

Json BattlePassFrom(const Json& old) {
    // The kind goes into both ids: "open" leads to "battle_pass_open" and "BattlePass_open".
    std::string kind = BattlePassKindOf(old.At("ID").AsText());
    Json event = Json::Object{
        {"$type", TypeTag("Model.LiveOps.BattlePassData")},
        {"ID", "battle_pass_" + kind},
        {"Status", 3},  // active
        {"ExpirationDate", MemberOrNull(old, "ExpirationTime")},
        {"ExpirationTime", MemberOrNull(old, "ExpirationTime")},  // the record uses another name for it
        {"GroupTag", "BattlePass_" + kind},
        {"LaunchesCount", 1},
        {"IsDeactivated", false},
        {"FirstLaunchTime", MemberOrNull(old, "ExpirationTime")},
        {"LastChanceUsed", false},
    };
    // Unlike the values of the park, members that are missing in the old record become null here.
    CopyMembers(old, event, {"CurrentProgress", "CurrentLevel", "Bought"});
    event["InstructionShowed"] = true;
    CopyMembers(old, event, {"CollectedFreeRewards", "CollectedPaidRewards"});
    return event;
}

// The battle passes are in the first member, whatever its name is.
const Json* FindRunningBattlePass(const Json& battlePass) {
    if (battlePass.IsNull() || battlePass.AsObject().Empty()) return nullptr;
    const Json& passes = battlePass.AsObject().begin()->second;
    if (passes.IsNull()) return nullptr;
    for (const Json& pass : passes.AsList()) {
        if (MemberOrNull(pass, "ID").IsNull()) continue;
        // The first pass with one of these two states wins. BattlePassFrom then stores 3 in either
        // case.
        if (int status = ToInt(pass.At("Status")); status == 2 || status == 3) return &pass;
    }
    return nullptr;
}

}  // namespace

bool JoinLiveOps(OldSave& save) {
    // A section stored as null has nothing to convert and counts as success; a section that isn't
    // there is logged and makes the step fail.
    if (save.IsNull("LiveOps")) return true;
    Json* liveOps = save.Section("LiveOps");
    if (!liveOps) return false;
    // Already in the joined form, so a second run would change nothing.
    if (liveOps->AsObject().Contains("LiveOpsesData")) return true;
    // Collected apart, because park and pass refer into the old section, which is replaced as a
    // whole at the end.
    Json::List events;
    if (const Json& park = MemberOrNull(*liveOps, "ParkHealing"); !park.IsNull())
        events.push_back(ParkHealingFrom(park));
    if (const Json* pass = FindRunningBattlePass(MemberOrNull(*liveOps, "BattlePass"))) {
        events.push_back(BattlePassFrom(*pass));
    }
    *liveOps = Json::Object{{"LiveOpsesData", std::move(events)}, {"CompletedLiveOpses", Json::List()}};
    return true;
}

bool UpdateLottery(OldSave& save) {
    if (save.IsNull("LiveOps")) return false;
    Json* liveOps = save.Section("LiveOps");
    // KeepOnly fails if either list is missing, and then the wallet isn't touched either.
    if (!liveOps || !KeepOnly(*liveOps, {"LiveOpsesData", "CompletedLiveOpses"})) return false;
    for (Json& event : liveOps->At("LiveOpsesData").AsList()) {
        if (MemberOrNull(event, "$type") != TypeTag("Model.LiveOps.LotteryData")) continue;
        // TryAdd leaves a value that is already there, so progress isn't reset.
        event.AsObject().TryAdd("InstructionShowed", true);
        event.AsObject().TryAdd("CurrentProgress", 0);
    }
    // A missing wallet is only logged, and the changes to the events stay. An existing ticket
    // count becomes 1, whatever it was; if there is none, none is added.
    Json* wallet = save.Find("WALLET");
    if (!wallet) {
        save.LogMissing("Wallet");
    } else if (Json* tickets = wallet->AsObject().Find("Lottery_Tickets")) {
        *tickets = 1;
    }
    return true;
}

// The record of a main event contained whether the player had been told of its end. For an island, that was set before
// its last prizes were paid.
bool TellEndsAnew(OldSave& save) {
    constexpr int kEnd = 5, kPaysOut = 4;
    Json* liveOps = save.Find("LiveOps");
    Json* events = liveOps ? liveOps->Find("LiveOpsesData") : nullptr;
    if (!events || !events->IsList()) return false;
    NewsDataProvider news;
    // Find comes first so that a save without news isn't logged as an error.
    if (save.Find("News")) save.Read(news);
    NewsData& data = news.Data.GetOrCreate();
    // Compared after the loop, so that the News section is written only if entries were added.
    const size_t known = data.Untold.size();
    for (Json& event : events->AsList()) {
        // Events with another value, or without the member, are left alone.
        if (MemberOrNull(event, "Untold") != kEnd) continue;
        const Json& type = MemberOrNull(event, "$type");
        const bool isFair = type == TypeTag("Model.LiveOps.PelkoShowData") ||
                            type == TypeTag("Model.LiveOps.DovoredoVaruData") ||
                            type == TypeTag("Model.LiveOps.LotteryData");
        // An island with Untold 5 but a Status other than 4 keeps its value.
        const bool isIsland = type == TypeTag("Model.LiveOps.IslandData") && event.At("Status") == kPaysOut;
        if (isFair || isIsland) event["Untold"] = 0;
        // A fair gets a news entry besides the reset, while for an island the reset to 0 is the
        // whole change.
        if (isFair) data.Add(NewsKind::FairEnd, event.At("ID").AsText(), "MainLevel");
    }
    if (data.Untold.size() > known) save.Write(news);
    return true;
}

}  // namespace game::migration
