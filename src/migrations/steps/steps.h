/*
 * Declares the steps that bring an old save up to date. A plain step edits the OldSave it is given
 * and reports its outcome as a bool, whereas a function returning SaveChange builds such a step
 * from its arguments.
 */
#pragma once

#include <string>
#include <vector>

#include "migrations/migration_strategy.h"

// The steps, sorted by source file. migrations_installer.cpp connects them with their versions.
namespace game::migration {

// area_steps.cpp
SaveChange AddAreas(std::string levelId, std::vector<int> indices);
bool AddTwistedPark(OldSave& save);

// main_island_steps.cpp
bool AddProductCounts(OldSave& save);
bool AddHarbor(OldSave& save);
bool AddProductionSlots(OldSave& save);
bool FinishExpiredFactories(OldSave& save);
bool MoveObsoleteEntities(OldSave& save);

// worker_steps.cpp
bool AddSourcesToUpdatables(OldSave& save);
// Runs after AddSourcesToUpdatables, which still writes records with X and Y; this step replaces
// them by EntityIndex.
bool BindWorkersByIndex(OldSave& save);

// player_steps.cpp
bool MoveLevelToMapLevel(OldSave& save);
bool MarkPayer(OldSave& save);
bool SplitBonusEnergyByIsland(OldSave& save);

// quest_steps.cpp
bool RenameCharacterQuests(OldSave& save);
bool RenameFogQuests(OldSave& save);
bool GatherNews(OldSave& save);

// air_ship_steps.cpp
bool AddAirShips(OldSave& save);
bool NameAirShips(OldSave& save);

// offer_steps.cpp
bool RequireOffers(OldSave& save);
bool JoinOfferTables(OldSave& save);
// Expects the ActiveOffers list that JoinOfferTables creates.
bool GiveOffersTheirTypes(OldSave& save);

// live_ops_steps.cpp
bool JoinLiveOps(OldSave& save);
bool UpdateLottery(OldSave& save);
bool TellEndsAnew(OldSave& save);

// zoo_steps.cpp
bool RemoveRetiredAnimals(OldSave& save);
SaveChange RenameZooChest(std::string oldId, std::string newId);
bool MoveZooBoosters(OldSave& save);
bool RepairAviaries(OldSave& save);
bool LowerStableTotem(OldSave& save);

// goods_steps.cpp
bool RemoveRetiredGoods(OldSave& save);

// map_rework_steps.cpp
bool FirstMapRework(OldSave& save);
// Needs workers and updatables bound by EntityIndex, as BindWorkersByIndex leaves them, to remove
// those of the old factory.
bool SecondMapRework(OldSave& save);
bool ThirdMapRework(OldSave& save);
bool AddLeprechaun(OldSave& save);

}  // namespace game::migration
