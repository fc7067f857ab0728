#pragma once

#include <vector>

#include "debug/menu/cheat_page.h"

namespace game {

class BattlePassProcessor;

// Points and levels for every pass that runs.
class BattlePassCheats final : public CheatSet {
public:
    static void Describe(CheatPage<BattlePassCheats>& page);

    // For so many seconds; 0 is the pass's own time.
    void StartBattlePass(const std::string& id, int duration);
    void AddExperience(int amount);
    void AddLevel();
    void OpenAll();
    void ResetAll();

private:
    std::vector<BattlePassProcessor*> Passes() const;
};

}  // namespace game
