/*
 * Holds running totals of what the player spent, earned and completed, along with the current map
 * level. It has no logic: other code changes the fields, and those in the RECORD list are saved.
 */
#pragma once

#include <string>

#include "save/store/section_provider.h"

namespace game {

struct PlayerData {
    std::string MapLevelId;  // the map level the player is on
    // A float keeps about seven digits, so small sums added to a large total are rounded.
    float MoneySpent = 0;
    bool IsPayer = false;
    int ProgressiveQuestsCompletedCount = 0;
    int CharacterOrdersCompletedCount = 0;
    int ShipsCompletedCount = 0;
    int SoftSpent = 0;
    int HardSpent = 0;
    int WandsSpent = 0;
    int EnergySpent = 0;
    int ZooCurrencySpent = 0;
    int SoftEarned = 0;
    int HardEarned = 0;
    int WandsEarned = 0;
    int EnergyEarned = 0;
    int ZooCurrencyEarned = 0;
    int Merge3Made = 0;
    int Merge5Made = 0;
    RECORD(PlayerData, MapLevelId, MoneySpent, IsPayer, ProgressiveQuestsCompletedCount, CharacterOrdersCompletedCount,
           ShipsCompletedCount, SoftSpent, HardSpent, WandsSpent, EnergySpent, ZooCurrencySpent, SoftEarned, HardEarned,
           WandsEarned, EnergyEarned, ZooCurrencyEarned, Merge3Made, Merge5Made)
};

class PlayerDataProvider : public SectionProvider<PlayerData, "Player"> {};

}  // namespace game
