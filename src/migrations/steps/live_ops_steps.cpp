#include "engine/strings/strings.h"
#include "engine/time/world_clock.h"
#include "migrations/old_records.h"
#include "migrations/old_save.h"
#include "migrations/steps/steps.h"

using namespace engine;

namespace game::migration {
namespace {

Json ParkHealingFrom(const Json& old) {
    Json now = DateValue(UtcNow());
    Json event = Json::Object{
        {"$type", TypeTag("Model.LiveOps.ParkHealingData")},
        {"ID", "park_healing"},
        {"Status", 1},  // awaiting its start
        {"ExpirationDate", now},
        {"ExpirationTime", now},
        {"GroupTag", "ParkHealing"},
        {"LaunchesCount", 0},
        {"IsDeactivated", false},
        {"FirstLaunchTime", now},
        {"LastChanceUsed", false},
    };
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

std::string BattlePassKindOf(std::string_view oldId) {
    for (const char* kind : {"merge", "open", "activate"}) {
        if (Contains(oldId, kind)) return kind;
    }
    return "energy";
}

Json BattlePassFrom(const Json& old) {
    std::string kind = BattlePassKindOf(old.At("ID").AsText());
    Json event = Json::Object{
        {"$type", TypeTag("Model.LiveOps.BattlePassData")},
        {"ID", "battle_pass_" + kind},
        {"Status", 3},  // active
        {"ExpirationDate", MemberOrNull(old, "ExpirationTime")},
        {"ExpirationTime", MemberOrNull(old, "ExpirationTime")},  // the name that the record reads
        {"GroupTag", "BattlePass_" + kind},
        {"LaunchesCount", 1},
        {"IsDeactivated", false},
        {"FirstLaunchTime", MemberOrNull(old, "ExpirationTime")},
        {"LastChanceUsed", false},
    };
    CopyMembers(old, event, {"CurrentProgress", "CurrentLevel", "Bought"});
    event["InstructionShowed"] = true;
    CopyMembers(old, event, {"CollectedFreeRewards", "CollectedPaidRewards"});
    return event;
}

// The passes stand in the first member, whatever its name.
const Json* FindRunningBattlePass(const Json& battlePass) {
    if (battlePass.IsNull() || battlePass.AsObject().Empty()) return nullptr;
    const Json& passes = battlePass.AsObject().begin()->second;
    if (passes.IsNull()) return nullptr;
    for (const Json& pass : passes.AsList()) {
        if (MemberOrNull(pass, "ID").IsNull()) continue;
        if (int status = ToInt(pass.At("Status")); status == 2 || status == 3) return &pass;
    }
    return nullptr;
}

}  // namespace

bool JoinLiveOps(OldSave& save) {
    if (save.IsNull("LiveOps")) return true;
    Json* liveOps = save.Section("LiveOps");
    if (!liveOps) return false;
    if (liveOps->AsObject().Contains("LiveOpsesData")) return true;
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
    if (!liveOps || !KeepOnly(*liveOps, {"LiveOpsesData", "CompletedLiveOpses"})) return false;
    for (Json& event : liveOps->At("LiveOpsesData").AsList()) {
        if (MemberOrNull(event, "$type") != TypeTag("Model.LiveOps.LotteryData")) continue;
        event.AsObject().TryAdd("InstructionShowed", true);
        event.AsObject().TryAdd("CurrentProgress", 0);
    }
    Json* wallet = save.Find("WALLET");
    if (!wallet) {
        save.LogMissing("Wallet");
    } else if (Json* tickets = wallet->AsObject().Find("Lottery_Tickets")) {
        *tickets = 1;
    }
    return true;
}

}  // namespace game::migration
