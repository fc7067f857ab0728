/*
 * Reshapes player data from a time when the save knew a single island. Level and experience move
 * from Player to an entry for MainLevel, and each part of the energy bonus gets a list with an
 * entry per island. Each step returns false if its section is absent.
 */
#include "migrations/old_records.h"
#include "migrations/old_save.h"
#include "migrations/steps/steps.h"

using namespace engine;

namespace game::migration {
namespace {

// The members of this part become the main island's entry in its new list. They also stay where they are.
void SplitByIsland(Json& energy, std::string_view partKey, std::string_view listKey,
                   std::initializer_list<std::string_view> members) {
    // A reference into energy, so the list assigned at the end lands in the save. A null part also
    // gets its list, but an empty one.
    Json& part = energy[partKey];
    Json::List islands;
    if (!part.IsNull()) {
        Json main = Json::Object{{"MapLevelType", "Main"}};
        CopyMembers(part, main, members);
        islands.push_back(std::move(main));
    }
    part[listKey] = std::move(islands);
}

}  // namespace

bool MoveLevelToMapLevel(OldSave& save) {
    Json* player = save.Section("Player");
    if (!player) return false;
    // A Player without Level is logged and accepted, and no MapLevel is written.
    if (!player->AsObject().Contains("Level")) {
        save.LogMissing("Level");
        return true;
    }
    Json progress = Json::Object{{"LevelId", "MainLevel"}};
    for (const char* member : {"Level", "Experience"}) {
        // Read before the member is removed. Level 7 and Experience 120 leave Player and become
        // one MapLevel entry with the same numbers.
        progress[member] = ToInt(player->At(member));
        player->AsObject().Remove(member);
    }
    progress["RewardObjectsToCreate"] = Json::List();
    save.Set("MapLevel", Json::List{progress});
    return true;
}

bool MarkPayer(OldSave& save) {
    Json* player = save.Section("Player");
    if (!player) return false;
    const Json* moneySpent = player->AsObject().Find("MoneySpent");
    if (!moneySpent) {
        save.LogMissing("MoneySpent");
        return false;
    }
    // IsPayer is written only for an amount above 0; otherwise the member isn't touched.
    if (moneySpent->AsDouble() > 0) (*player)["IsPayer"] = true;
    return true;
}

bool SplitBonusEnergyByIsland(OldSave& save) {
    Json* energy = save.Section("MainEnergyBonus");
    if (!energy) return false;
    // The lottery's list stands for all six parts: if it exists, the whole section counts as
    // split, and the entries in the lists aren't overwritten.
    if (MemberOrNull(*energy, "LotteryData").Find("LotteryDatas")) return true;
    SplitByIsland(*energy, "LotteryData", "LotteryDatas", {"UsedLotteryPrizes", "LastLottery"});
    SplitByIsland(*energy, "SoftData", "SoftEnergyDatas", {"LastSoftPurchaseDates", "ExpensiveBuyingFinishTime"});
    SplitByIsland(*energy, "AdData", "EnergyAdDatas", {"UseTimer", "UseCount"});
    SplitByIsland(*energy, "InfiniteEnergyData", "DataByIsland", {"FinishTime"});
    SplitByIsland(*energy, "DailyFreeData", "DailyEnergyDatas", {"IsTaken", "FinishTime"});
    SplitByIsland(*energy, "MaxEnergyBonusData", "DataByIsland", {"Bonus"});
    return true;
}

}  // namespace game::migration
