#pragma once

#include <string>
#include <vector>

#include "liveops/events/sweets/dovoredo_varu_slot_machine.h"
#include "liveops/events/sweets/slot_machine_result.h"

namespace game {

class DovoredoVaruProcessor;
struct DovoredoVaruMultiplierConfig;
struct MainLiveOpsContext;

// What the player's spins cost, and what he gets for them.
class DovoredoVaruSlotMachineHandler {
public:
    DovoredoVaruSlotMachineHandler(DovoredoVaruProcessor& luck, MainLiveOpsContext& game);

    // Set by the window, for analytics.
    bool AutoSpinsActive = false;

    // The price of a paid spin. What any spin pays is multiplied by it.
    int Multiplier() const;
    // Whether the next spin uses up a free one.
    bool IsFree() const { return FreeSpinsAmount() > 0; }
    int CurrencyAmount() const;
    int FreeSpinsAmount() const;

    // One spin. All that it pays has been granted when this returns.
    SlotMachineResult Use();
    // Chooses the next multiplier that the player can pay; after the last one the first.
    void SwitchMultiplier();
    // The first reels show these symbols from now on. An empty list ends that.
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
