#pragma once

#include <optional>
#include <vector>

#include "engine/time/date_time.h"
#include "save/config/map_level_type.h"
#include "save/store/section_provider.h"

namespace game {

struct EnergyPrizeEntry {
    int Index = 0;  // the card opened
    int Value = 0;  // the energy won
    RECORD(EnergyPrizeEntry, Index, Value)
};

struct EnergyLotteryEntry {
    int Index = 0;
    int Day = 0;
    RECORD(EnergyLotteryEntry, Index, Day)
};

struct IslandLotteryEnergyData {
    game::MapLevelType MapLevelType = game::MapLevelType::Main;
    std::vector<EnergyPrizeEntry> UsedLotteryPrizes;
    std::optional<EnergyLotteryEntry> LastLottery;
    RECORD(IslandLotteryEnergyData, MapLevelType, UsedLotteryPrizes, LastLottery)
};

struct EnergyLotteryData {
    std::vector<IslandLotteryEnergyData> LotteryDatas;
    RECORD(EnergyLotteryData, LotteryDatas)
};

struct IslandSoftEnergyData {
    game::MapLevelType MapLevelType = game::MapLevelType::Main;
    std::vector<engine::DateTime> LastSoftPurchaseDates;
    engine::DateTime ExpensiveBuyingFinishTime;
    RECORD(IslandSoftEnergyData, MapLevelType, LastSoftPurchaseDates, ExpensiveBuyingFinishTime)
};

struct EnergySoftData {
    std::vector<IslandSoftEnergyData> SoftEnergyDatas;
    RECORD(EnergySoftData, SoftEnergyDatas)
};

struct IslandEnergyAdData {
    game::MapLevelType MapLevelType = game::MapLevelType::Main;
    engine::DateTime UseTimer;
    int UseCount = 0;
    RECORD(IslandEnergyAdData, MapLevelType, UseTimer, UseCount)
};

struct EnergyAdData {
    std::vector<IslandEnergyAdData> EnergyAdDatas;
    RECORD(EnergyAdData, EnergyAdDatas)
};

struct IslandFreeEnergyData {
    game::MapLevelType MapLevelType = game::MapLevelType::Main;
    engine::DateTime FinishTime;
    RECORD(IslandFreeEnergyData, MapLevelType, FinishTime)
};

struct FreeEnergyData {
    std::vector<IslandFreeEnergyData> DataByIsland;
    RECORD(FreeEnergyData, DataByIsland)
};

struct IslandDailyFreeEnergyData {
    game::MapLevelType MapLevelType = game::MapLevelType::Main;
    bool IsTaken = false;
    engine::DateTime FinishTime;
    RECORD(IslandDailyFreeEnergyData, MapLevelType, IsTaken, FinishTime)
};

struct DailyFreeEnergyData {
    std::vector<IslandDailyFreeEnergyData> DailyEnergyDatas;
    RECORD(DailyFreeEnergyData, DailyEnergyDatas)
};

struct IslandMaxEnergyBonusData {
    game::MapLevelType MapLevelType = game::MapLevelType::Main;
    float Bonus = 0;
    RECORD(IslandMaxEnergyBonusData, MapLevelType, Bonus)
};

struct MaxEnergyBonusData {
    std::vector<IslandMaxEnergyBonusData> DataByIsland;
    RECORD(MaxEnergyBonusData, DataByIsland)
};

// The ways to extra energy. Each keeps one entry for a kind of map level.
struct BonusEnergyData {
    std::optional<EnergyLotteryData> LotteryData;
    std::optional<EnergySoftData> SoftData;
    std::optional<EnergyAdData> AdData;
    std::optional<FreeEnergyData> InfiniteEnergyData;
    std::optional<DailyFreeEnergyData> DailyFreeData;
    std::optional<game::MaxEnergyBonusData> MaxEnergyBonusData;
    RECORD(BonusEnergyData, LotteryData, SoftData, AdData, InfiniteEnergyData, DailyFreeData, MaxEnergyBonusData)
};

class BonusEnergyDataProvider : public SectionProvider<BonusEnergyData, "MainEnergyBonus"> {};

}  // namespace game
