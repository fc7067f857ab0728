#pragma once

#include <vector>

#include "debug/menu/cheat_page.h"

namespace game {

class BattlePassProcessor;

// Points and levels for every pass that runs.
class BattlePassCheats final : public CheatSet {
public:
    static void Describe(CheatPage<BattlePassCheats>& page);

    // Runs for so many seconds, or for the pass's own time when 0.
    void StartBattlePass(const std::string& id, int duration);
    void AddExperience(int amount);
    void AddLevel();
    void OpenAll();
    void ResetAll();

private:
    std::vector<BattlePassProcessor*> Passes() const;
};

}  // namespace game
