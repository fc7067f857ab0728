#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

class PelkoShowProcessor;
class PelkoShowStep;

// Fuel for the tour, and rides without fuel.
class PelkoShowCheats final : public CheatSet {
public:
    static void Describe(CheatPage<PelkoShowCheats>& page);

    // Both need the tour's window to be open.
    void GoToNextStepLong();
    void GoToNextStepShort();
    void AddPelkoShowProgress(int amount);
    void AddPelkoShowCurrency(int amount);

private:
    static PelkoShowProcessor& ActiveProcessor();
    static void GoTo(const PelkoShowStep& step);
};

}  // namespace game
