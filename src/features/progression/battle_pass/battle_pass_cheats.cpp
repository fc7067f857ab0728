#include "features/progression/battle_pass/battle_pass_cheats.h"

#include "debug/cheats/cheat_conventions.h"
#include "debug/i_cheat_service.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "liveops/framework/live_ops_cheats.h"
#include "save/sections/live_ops_data.h"

namespace game {

void BattlePassCheats::Describe(CheatPage<BattlePassCheats>& page) {
    page.Operation("Start Battle Pass", &BattlePassCheats::StartBattlePass, {{"id"}, {"duration", 0}});
    page.Operation("Add 10 experience", [](BattlePassCheats& cheats) { cheats.AddExperience(10); });
    page.Operation("Add 100 experience", [](BattlePassCheats& cheats) { cheats.AddExperience(100); });
    page.Operation("Add 1000 experience", [](BattlePassCheats& cheats) { cheats.AddExperience(1000); });
    page.Operation("Add experience", &BattlePassCheats::AddExperience, {{"amount"}});
    page.Operation("Add level", &BattlePassCheats::AddLevel);
    page.Operation("Open all levels", &BattlePassCheats::OpenAll);
    page.Operation("Reset all levels (temporary don't working)", &BattlePassCheats::ResetAll);
}

void BattlePassCheats::StartBattlePass(const std::string& id, int duration) {
    if (auto* events = ResolveCheats<LiveOpsCheats>()) events->StartLiveOps(id, duration);
}

// In the order in which the passes were started. The processors' own order is reversed by a restart.
std::vector<BattlePassProcessor*> BattlePassCheats::Passes() const {
    std::vector<BattlePassProcessor*> passes;
    for (const auto& record : Service<LiveOpsDataProvider>().Data->LiveOpsesData) {
        BattlePassProcessor* pass = Service<BattlePassService>().TryGetProcessor(record->ID);
        if (pass && pass->IsPlayable()) passes.push_back(pass);
    }
    return passes;
}

void BattlePassCheats::AddExperience(int amount) {
    for (BattlePassProcessor* pass : Passes()) pass->AddProgress(amount, nullptr, kCheatsAction);
}

void BattlePassCheats::AddLevel() {
    for (const BattlePassProcessor* pass : Passes()) {
        const BattlePassRuntimeData& run = pass->RuntimeData();
        if (run.CurrentLevel() + 1 >= std::ssize(run.Levels)) return;
        AddExperience(run.NextLevelPoints);
    }
}

void BattlePassCheats::OpenAll() {
    for (const BattlePassProcessor* pass : Passes()) {
        const BattlePassRuntimeData& run = pass->RuntimeData();
        for (size_t i = 0; i < run.Levels.size(); ++i) {
            if (run.Levels[i].Level <= run.CurrentLevel()) AddLevel();
        }
    }
}

void BattlePassCheats::ResetAll() {
    for (BattlePassProcessor* pass : Passes()) {
        pass->ClearData();
        pass->Init();
    }
}

}  // namespace game
