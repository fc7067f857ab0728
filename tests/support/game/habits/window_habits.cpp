/*
 * Answers general windows: level up, help, chests, the offer to skip a wait, and, by its Close
 * button, whatever else is open.
 */
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

HABIT(Window, "level up") {
    if (!player.Hands.Sees("LevelUp/Panel")) return false;
    // The pauses let the window finish opening before he collects, and closing before the next
    // move.
    player.Run.Wait(2);
    player.Press({"Collect"});
    player.Run.Wait(1);
    return true;
}

// Reads the help to its end.
HABIT(Window, "help") {
    if (!player.Hands.IsOnTop("Help")) return false;
    while (player.Hands.IsOnTop("Help") && player.Press({"Help/Panel/Content/Next"})) player.Run.Wait(0.5f);
    return true;
}

HABIT(Window, "chest") {
    bool isOnTop = player.Hands.IsOnTop("CollectionWindow") || player.Hands.IsOnTop("HealingCollectionWindow");
    return isOnTop && player.Press({"Content/Open"});
}

// Gems are spent only when there are plenty.
HABIT(Window, "skip") {
    constexpr int kPlentyOfGems = 50;
    if (!player.Hands.Sees("InstantComplete/Panel")) return false;
    bool isRich = player.Run.Get<IWallet>().GetCurrencyAmount(Constants::kHardCurrencyId) >= kPlentyOfGems;
    // The free button is tried first, whatever he owns. The paid one needs 50 gems in the wallet:
    // with 49 he leaves it alone.
    return player.Press({"Content/Free"}) || (isRich && player.Press({"Paid/Skip"}));
}

HABIT(AnyWindow, "close") { return player.Hands.Sees("Close") && player.Press({"Close"}); }
