#include <cstdio>

#include "map/i_map.h"
#include "runner/scenario.h"
#include "support/game/board_stage.h"
#include "support/game/map_stage.h"
#include "ui/localization/i_localization_manager.h"

STEP("language") { scenario.Run.Get<game::ILocalizationManager>().SetLocale(step.Word()); }

STEP("put") {
    std::string id = step.Word();
    do PutEntity(scenario.Run, step.Cell(), id);
    while (!step.IsOver());
}

STEP("fill board") {
    std::string id = step.Word();
    auto& map = scenario.Run.Get<game::IMap>();
    while (auto cell = map.GetClosestEmptyCellIndex({})) PutEntity(scenario.Run, *cell, id);
}

STEP("clear") {
    if (step.IsOver()) return ClearBoard(scenario.Run);
    while (!step.IsOver()) RemoveEntity(scenario.Run, step.Cell());
    scenario.Run.Frames(1);
}

STEP("set") {
    std::string currency = step.Word();
    SetCurrency(scenario.Run, currency, step.Integer());
}

STEP("unlock") {
    for (const std::string& event : UnlockArea(scenario.Run, step.Integer())) std::puts(event.c_str());
    scenario.Run.Frames(1);
}
