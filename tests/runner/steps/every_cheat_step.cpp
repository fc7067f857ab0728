#include <algorithm>

#include "debug/i_cheat_service.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "runner/scenario.h"
#include "support/game/cheats.h"

using namespace engine;
using namespace game;

namespace {

struct CheatInput {
    std::string_view Cheat;
    std::vector<std::string> Values;
};

// Values for cheats whose fields are empty in the menu.
const CheatInput kInputs[] = {
    {"CommonCheats/Get to level", {"5"}},
    {"CommonCheats/Show dialogue", {"dlg_q_01_merge"}},
    {"CommonCheats/Set ship cargo", {"goods_bun:3"}},
    {"EntityCheats/Add entity by UFO", {"berry_1:2;flower_2"}},
    {"EntityCheats/Add entity by Airship", {"berry_3"}},
    {"EntityCheats/Add chain", {"berry_1"}},
    {"EntityCheats/Remove at positions", {"4:4;4:5"}},
    {"EntityCheats/Spawn house", {"house_bakery"}},
    {"EntityCheats/Entity info at positions", {"4:4;5:5"}},
    {"EntityCheats/Move to entity by index", {"Entity: any 1 (any)"}},
    {"EntityCheats/Move to entity by ID", {"house_bakery"}},
    {"EntityCheats/Move to cell", {"5", "5"}},
    {"OffersCheats/Start offer", {"offer_welcome"}},
    {"OffersCheats/GetOfferInfo", {"offer_welcome"}},
    {"Entity offer cheats/Create offer", {"5", "6", "board_chest_2"}},
    {"Entity offer cheats/Override offers flags", {"0"}},
    {"QuestsCheats/Add fake P quest", {"MergeQuest", "3", ""}},
    {"QuestsCheats/Add progress quest", {"q_10_magnet"}},
    {"BattlePassCheats/Start Battle Pass", {"pass_post"}},
    {"BattlePassCheats/Add experience", {"5"}},
    {"LiveOpsCheats/Start Live Ops", {"mini_1"}},
    {"LiveOpsCheats/Get LiveOps Info", {"mini_1"}},
    {"DovoredoVaruCheats/Remove Tickets", {"3"}},
    {"DovoredoVaruCheats/Set as next result", {"symbol_star;symbol_coin"}},
    {"LotteryCheats/Add experience", {"5"}},
    {"LotteryCheats/GetSpinRewards", {"100"}},
    {"MiniLiveOpsCheats/Add Score To All Active", {"5"}},
    {"MiniLiveOpsCheats/Add Score", {"mini_1", "5"}},
    {"AviaryCheats/Repair Aviary", {"aviary_1"}},
    {"DecoratingCheats/Open decoration", {"decor_windmill_stripes"}},
    {"DecoratingCheats/Activate decoration", {"decor_windmill_stripes"}},
    {"FloatingCheats/Add seconds", {"600"}},
    {"ManufacturingCheats/Add progress", {"3"}},
    {"TwistedCheats/Add experience", {"5"}},
};

std::vector<std::string> InputOf(std::string_view cheat) {
    auto found = std::ranges::find(kInputs, cheat, &CheatInput::Cheat);
    return found == std::end(kInputs) ? std::vector<std::string>() : found->Values;
}

std::vector<std::string> VisibleCheats(GameRun& run, std::string_view onlyPage) {
    std::vector<std::string> cheats;
    for (const auto& [page, entries] : run.Get<ICheatService>().CheatsRegister()) {
        if (!onlyPage.empty() && page->Data.Name != onlyPage) continue;
        for (const CheatMethodReference* entry : entries) {
            if (entry->Data.IsHidden || entry->Data.Name.empty()) continue;
            cheats.push_back(page->Data.Name + "/" + entry->Data.Name);
            // The second call switches it off again.
            if (entry->Data.MethodType == CheatMethodTypes::Toggle || Contains(entry->Data.Name, "Enable/disable"))
                cheats.push_back(cheats.back());
        }
    }
    return cheats;
}

}  // namespace

// Continues after a failure, like the menu, and lists all failures at the end.
STEP("every cheat") {
    std::vector<std::string> failures;
    for (const std::string& cheat : VisibleCheats(scenario.Run, step.IsOver() ? "" : step.Word())) {
        try {
            RunCheat(scenario.Run, cheat, InputOf(cheat));
            scenario.Run.Wait(0.3f);
            scenario.CheckErrors();
        } catch (const std::exception& failure) {
            auto allows = [&](const std::string& text) { return Contains(failure.what(), text); };
            if (!std::ranges::any_of(scenario.AllowedErrors, allows)) failures.push_back(cheat + ": " + failure.what());
        }
    }
    Require(failures.empty(), "these cheats failed:\n" + Join(failures, "\n"));
}
