/*
 * Sits out the postcard, looks through the wardrobe, and opens the wardrobe when its button has a
 * badge.
 */
#include "support/game/casual_player.h"

// Closing it would cost the gift.
HABIT(Window, "postcard") {
    if (!player.Hands.Sees("Postcard/Panel")) return false;
    player.Run.Wait(6);
    return true;
}

// He tries on whatever is new.
HABIT(Window, "wardrobe") {
    if (!player.Hands.Sees("Decorating/Panel")) return false;
    constexpr int kMostTaps = 8;
    for (int taps = 0; taps < kMostTaps; ++taps) {
        // One Press gets the whole list in every round. The loop stops at the first Press that
        // fails, or after eight taps if badges keep showing, and then the window is closed.
        if (!player.Press({"Look 1/Badge", "Look 2/Badge", "Look 3/Badge", "Look 4/Badge", "Look 5/Badge",
                           "Place 0/Badge", "Place 1/Badge", "Place 2/Badge", "Place 3/Badge", "Place 0/New",
                           "Place 1/New", "Place 2/New", "Place 3/New", "MainTab/Badge", "ZooTab/Badge",
                           "CharacterTab/Badge"}))
            break;
    }
    return player.Press({"Decorating/Panel/Close"});
}

HABIT(Claim, "new look") { return player.Hands.Sees("DecoratingButton/Badge") && player.Press({"DecoratingButton"}); }
