/*
 * Plays the tour of the fair and collects its prizes. A badge for fuel on the button leads him
 * into the window, where one call makes one step and waits until it can be completed. Without fuel
 * he looks at the pass, if it has a badge.
 */
#include "liveops/events/tour/pelko_show_service.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

HABIT(Window, "a prize of the fair") {
    for (const char* button : {"TourFinished/Panel/Content/Collect", "ChainFinished/Panel/Content/Collect",
                               "NewRecord/Panel/Content/Collect"}) {
        if (player.Hands.Sees(button)) return player.Press({button});
    }
    return false;
}

// At a fork he goes for the instruments.
HABIT(Window, "tour") {
    if (!player.Hands.Sees("Tour/Panel") || player.Hands.CountSeen("Panel") > 1) return false;
    const PelkoShowProcessor* tour = player.Run.Get<PelkoShowService>().GetActiveProcessor();
    // Also ensures that there is a next step before NextSteps.back() is read below.
    if (!tour || tour->IsAtLastStep()) return false;
    if (tour->CurrencyAmount() == 0) return player.Hands.Sees("Buttons/Pass/Badge") && player.Press({"Buttons/Pass"});
    // The button is named after the step's Id. At a fork the last of the next steps is taken; on a
    // straight stretch it is the only one.
    if (!player.Press({tour->Graph().Current->NextSteps.back()->Id().c_str()})) return false;
    while (!tour->CanBeCompleted()) player.Run.Wait(0.5f);
    return true;
}

HABIT(Claim, "lemonade") { return player.Hands.Sees("TourButton/Body/Badge/Fuel") && player.Press({"TourButton"}); }
