/*
 * Adds and removes currencies through the wallet, by ready-made buttons or by a typed id. Describe
 * builds the buttons from a table, and both ways end in AddCurrency or RemoveCurrency. These
 * change the wallet first and then call Report, which animates the currency panel and sends the
 * analytics event. Only typed ids are checked against the list of known currencies; the ids of the
 * buttons come from the table as they are.
 */
#include "debug/cheats/economy_cheats.h"

#include <algorithm>
#include <climits>

#include "debug/cheats/cheat_conventions.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "ui/hud/game_ui_view_model.h"

namespace game {

using namespace engine;

namespace {

// The ids accepted from typed input. The comparison is exact, so "soft" is refused while "Soft"
// passes. A new currency must be added here before the two general cheats can change it.
constexpr std::string_view kCheatCurrencies[] = {
    "Soft",
    "Hard",
    "Wands",
    "MainEnergy",
    "Apple",
    "Corn",
    "Egg",
    "Pumpkin",
    "Flax",
    "Flower",
    "Pinetree",
    "Ore",
    "WeeklyCurrency",
    "ZooCurrency",
    "ZooFood",
    "tool_axe",
    "tool_hammer",
    "tool_pliers",
    "tool_rake",
    "tool_saw",
    "tool_shovel",
    "SmallSortTool",
    "BigSortTool",
    "UniversalKeys",
    "LiveOpsIslandEnergy",
    "HealingItemsCurrency",
};

// The buttons of one currency, or of all tools at once.
struct CurrencyButtons {
    // The table fills these fields by position, so their order matters. The views refer to string
    // literals and therefore outlive the table itself.
    std::string_view Title;
    std::vector<std::string_view> Ids;
    std::vector<int> Added;
    std::vector<int> Removed;
    std::string_view All = "all";
};

// The Energy row yields "[Energy] Add 10", "Add 100", "Add 1000", "Remove 5" and "Remove all". A
// row with an empty last list, such as Wands, still gets the button that removes everything.
std::vector<CurrencyButtons> AllCurrencyButtons() {
    return {
        {"Soft", {"Soft"}, {100, 1000, 10000}, {50}, "All"},
        {"Energy", {"MainEnergy"}, {10, 100, 1000}, {5}},
        {"Hard", {"Hard"}, {10, 100, 1000, 10000}, {5}},
        {"Wands", {"Wands"}, {10, 100, 1000, 10000}, {}},
        {"Zoo", {"ZooCurrency"}, {10, 100, 1000}, {}},
        {"Tools",
         {"tool_axe", "tool_hammer", "tool_pliers", "tool_rake", "tool_saw", "tool_shovel"},
         {1, 10, 100, 1000},
         {1, 10}},
    };
}

bool CheckCheatCurrency(const std::string& id) {
    if (std::ranges::count(kCheatCurrencies, id) > 0) return true;
    LogError("Currency " + id + " not found");
    return false;
}

}  // namespace

void EconomyCheats::Describe(CheatPage<EconomyCheats>& page) {
    for (const CurrencyButtons& buttons : AllCurrencyButtons()) {
        // This helper refers to the current row and is used just within the loop's pass. What the
        // page keeps is the inner lambda, which copies the ids, the method and the amount, because
        // the table is gone once Describe returns.
        auto add = [&](const std::string& label, void (EconomyCheats::*change)(std::string_view, int), int amount) {
            page.Operation(Format("[{0}] {1}", buttons.Title, label),
                           [ids = buttons.Ids, change, amount](EconomyCheats& cheats) {
                               // One press on "[Tools] Add 10" runs this six times, so each tool
                               // gets its own wallet change, animation and event.
                               for (std::string_view id : ids) (cheats.*change)(id, amount);
                           });
        };
        for (int amount : buttons.Added) add(Format("Add {0}", amount), &EconomyCheats::AddCurrency, amount);
        for (int amount : buttons.Removed) add(Format("Remove {0}", amount), &EconomyCheats::RemoveCurrency, amount);
        // INT_MAX stands for the whole balance, since RemoveCurrency cuts it down to what the
        // player has.
        add(Format("Remove {0}", buttons.All), &EconomyCheats::RemoveCurrency, INT_MAX);
    }
    page.Operation("Add currency", &EconomyCheats::AddAnyCurrency, {{"id", "Soft"}, {"amount", 100}});
    page.Operation("Remove currency", &EconomyCheats::RemoveAnyCurrency, {{"id", "Soft"}, {"amount", 100}});
}

void EconomyCheats::AddAnyCurrency(const std::string& id, int amount) {
    if (CheckCheatCurrency(id)) AddCurrency(id, amount);
}

void EconomyCheats::RemoveAnyCurrency(const std::string& id, int amount) {
    if (CheckCheatCurrency(id)) RemoveCurrency(id, amount);
}

void EconomyCheats::AddCurrency(std::string_view id, int amount) {
    Service<IWallet>().AddCurrency(id, amount);
    Report(id, amount, true);
}

void EconomyCheats::RemoveCurrency(std::string_view id, int amount) {
    IWallet& wallet = Service<IWallet>();
    // Never takes more than the wallet holds. With 30 in the wallet, a request for 50 removes 30,
    // and the event reports 30 as well, because the reduced amount is passed on.
    amount = std::min(amount, wallet.GetCurrencyAmount(id));
    wallet.RemoveCurrency(id, amount);
    Report(id, amount, false);
}

// Must be called after the wallet has changed, and with the amount that was really added or
// removed.
void EconomyCheats::Report(std::string_view id, int amount, bool isAdded) {
    constexpr float kCountingTime = 0.3f;
    Service<GameUIViewModel>().CurrenciesPanel().Animate(id, kCountingTime, false);
    Service<AnalyticsService>().SendCurrency(id, amount, CheatEventData(isAdded));
}

}  // namespace game
