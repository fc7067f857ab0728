/*
 * Gives air ships to players who own the paid areas, and later names those ships. Both steps read
 * whole sections into present-day records, change them in memory and write them back at the end.
 * They match a ship to an area by the text id in kPaidAreas, while the level's own area records
 * are found by number.
 */
#include <algorithm>

#include "engine/strings/format.h"
#include "framework/loggers/i_simple_logger.h"
#include "migrations/old_records.h"
#include "migrations/old_save.h"
#include "migrations/steps/steps.h"
#include "save/sections/air_ship_data.h"
#include "save/sections/tutorial_data.h"

using namespace engine;

namespace game::migration {
namespace {

struct PaidArea {
    int Index;
    std::string_view Id;
};

// The number finds the area in the level, and the text is what a ship stores as its AreaId.
constexpr PaidArea kPaidAreas[] = {{101, "LevelArea_IAP_1"}, {102, "LevelArea_IAP_2"}};

std::shared_ptr<ConcreteAirShipData> AlmostArrivedShip(std::string_view areaId) {
    auto ship = std::make_shared<ConcreteAirShipData>();
    ship->AreaId = areaId;
    ship->State = ShipState::InProgress;
    ship->IsActive = true;
    // The journey has a length of 1 with 1 left, so the ship is under way but about to arrive.
    ship->TotalTime = 1;
    ship->TimeLeft = 1;
    return ship;
}

// Marks the tutorial as finished, unless it is already under way or finished; this also prevents a
// second entry when both areas are unlocked.
void SkipAirShipTutorial(TutorialData& tutorial) {
    constexpr std::string_view kId = "TO16";
    bool isUnderWay = std::ranges::count(tutorial.TutorialEntries, kId, &TutorialEntryData::TutorialID) > 0;
    bool isFinished = std::ranges::count(tutorial.FinishedTutorials, kId) > 0;
    if (!isUnderWay && !isFinished) tutorial.FinishedTutorials.emplace_back(kId);
}

}  // namespace

bool AddAirShips(OldSave& save) {
    Json* level = save.Level("MainLevel");
    if (!level) return false;
    AirShipDataProvider airShips;
    // Asks with Find first, because Read would log a missing section, which is acceptable here:
    // the step then starts with an empty record.
    if (save.Find(airShips.Key())) save.Read(airShips);
    auto& ships = airShips.Data.GetOrCreate().AirShips;
    TutorialDataProvider tutorial;
    // Nothing has been written yet, so the save stays unchanged.
    if (!save.Read(tutorial)) return false;

    for (auto [index, areaId] : kPaidAreas) {
        const Json* area = FindWith(level->At("Areas"), "Index", index);
        if (!area) {
            save.Logger().Error(Format("Area {0} is null", index));
        } else if (area->At("IsUnlocked").AsBool() &&
                   !std::ranges::count(ships, areaId, &ConcreteAirShipData::AreaId)) {
            ships.push_back(AlmostArrivedShip(areaId));
            SkipAirShipTutorial(*tutorial.Data);
        }
    }
    save.Write(airShips);
    save.Write(tutorial);
    return true;
}

bool NameAirShips(OldSave& save) {
    AirShipDataProvider airShips;
    if (!save.Level("MainLevel") || !save.Read(airShips)) return false;
    for (const auto& ship : airShips.Data->AirShips) {
        if (!std::ranges::count(kPaidAreas, ship->AreaId, &PaidArea::Id)) continue;
        // A ship that has both values keeps them. If either is empty, both are set, so an Id
        // without a LevelId is replaced too.
        if (!ship->Id.empty() && !ship->LevelId.empty()) continue;
        ship->Id = "first_transport";
        ship->LevelId = "MainLevel";
    }
    save.Write(airShips);
    return true;
}

}  // namespace game::migration
