#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// Floating gifts and ads, now or soon.
class FloatingCheats final : public CheatSet {
public:
    static void Describe(CheatPage<FloatingCheats>& page);

    void SpawnFloating();
    void SpawnFloatingAd();
    void AddSeconds(int seconds);

private:
    void OnDebugToggleChange();

    CheatSwitch _debugEnabled;
};

}  // namespace game
