#pragma once

#include <string>
#include <vector>

#include "liveops/events/luck/dovoredo_varu_slot_machine.h"
#include "liveops/events/luck/slot_machine_result.h"

namespace game {

class DovoredoVaruProcessor;
struct DovoredoVaruMultiplierConfig;
struct MainLiveOpsContext;

// The player at the machine: what a spin costs, and that he gets what it pays.
class DovoredoVaruSlotMachineHandler {
public:
    DovoredoVaruSlotMachineHandler(DovoredoVaruProcessor& luck, MainLiveOpsContext& game);

    // Set by the window, for analytics.
    bool AutoSpinsActive = false;

    // The price of a paid spin, and the factor of what any spin pays.
    int Multiplier() const;
    // Whether the next spin is paid with a free one.
    bool IsFree() const { return FreeSpinsAmount() > 0; }
    int CurrencyAmount() const;
    int FreeSpinsAmount() const;

    // One spin. All that it pays has been granted when this returns.
    SlotMachineResult Use();
    // To the next multiplier that the player can pay; after the last comes the first.
    void SwitchMultiplier();
    // What the first reels show from now on; none ends it.
    void OverrideUseResult(std::vector<std::string> symbols);

private:
    void Pay(bool isFree);
    void AutoSwitchMultiplier();

    DovoredoVaruProcessor& _luck;
    MainLiveOpsContext& _game;
    DovoredoVaruSlotMachine _machine;
    std::vector<const DovoredoVaruMultiplierConfig*> _multipliers;  // the smallest first
    const DovoredoVaruMultiplierConfig* _multiplier = nullptr;
    std::vector<std::string> _override;
};

}  // namespace game
