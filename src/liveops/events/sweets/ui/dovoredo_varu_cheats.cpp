/*
 * Gives testers commands that change the wallet, the record, the next spin results and the speed
 * of the reels. Describe ties the menu's entries to the methods, with names and defaults for their
 * arguments. The methods fetch their services when they run and keep no state. Those that change
 * tickets also need an active event, while the others work on whatever processors, wallet or reels
 * there are.
 */
#include "liveops/events/sweets/ui/dovoredo_varu_cheats.h"

#include <algorithm>
#include <stdexcept>

#include "board/entities/set_record_command.h"
#include "engine/log/log.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/events/sweets/dovoredo_varu_service.h"
#include "liveops/events/sweets/ui/reels/dovoredo_varu_line_animator.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

void DovoredoVaruCheats::Describe(CheatPage<DovoredoVaruCheats>& page) {
    using Self = DovoredoVaruCheats;
    page.Operation("Add Tickets", &Self::AddDovoredoVaruTickets, {{"count", 10}});
    page.Operation("Remove Tickets", &Self::RemoveTickets, {{"amount"}});
    page.Operation("Remove All Tickets", &Self::RemoveAllTickets);
    page.Operation("Add Freespins", &Self::AddDovoredoVaruFreespins, {{"count", 10}});
    page.Operation("Add Logs", &Self::AddDovoredoVaruLogs, {{"count", 10}});
    page.Operation("Set record", &Self::SetRecord, {{"currentRecord", 0}, {"previousRecord", 0}});
    page.Operation("Set as next result", &Self::SetAsNextResult, {{"resultIds"}});
    page.Operation("Set spin speed scale", &Self::SetSpinSpeedScale, {{"speedScale", 1.0f}});
}

// Throws instead of returning null, so callers can use the result unchecked. They call it before
// they touch the wallet, so that without an event nothing changes.
DovoredoVaruProcessor& DovoredoVaruCheats::ActiveProcessor() {
    if (auto* luck = Service<DovoredoVaruService>().GetActiveProcessor()) return *luck;
    throw std::runtime_error("No luck event runs: start one with \"Start Live Ops\".");
}

void DovoredoVaruCheats::AddDovoredoVaruTickets(int count) {
    DovoredoVaruProcessor& luck = ActiveProcessor();
    Service<IWallet>().AddCurrency(Constants::kDovoredoVaruCurrency, count);
    luck.AddProgress(0);
}

void DovoredoVaruCheats::RemoveTickets(int amount) {
    DovoredoVaruProcessor& luck = ActiveProcessor();
    IWallet& wallet = Service<IWallet>();
    // Caps the amount at what the wallet holds: asked for 8 with 5 tickets left, it removes 5.
    amount = std::min(amount, wallet.GetCurrencyAmount(Constants::kDovoredoVaruCurrency));
    wallet.RemoveCurrency(Constants::kDovoredoVaruCurrency, amount);
    luck.AddProgress(0);
}

void DovoredoVaruCheats::RemoveAllTickets() {
    RemoveTickets(Service<IWallet>().GetCurrencyAmount(Constants::kDovoredoVaruCurrency));
}

void DovoredoVaruCheats::AddDovoredoVaruFreespins(int count) {
    Service<IWallet>().AddCurrency(Constants::kDovoredoVaruFreeSpins, count);
}

void DovoredoVaruCheats::AddDovoredoVaruLogs(int count) {
    Service<IWallet>().AddCurrency(Constants::kDovoredoVaruLogs, count);
}

void DovoredoVaruCheats::SetRecord(int currentRecord, int previousRecord) {
    for (const DovoredoVaruProcessor* luck : Service<DovoredoVaruService>().Processors()) {
        // Each processor has its own RecordID, and the command is moved away by Execute, so it is
        // built anew in every round. Nothing waits for the result.
        SetRecordCommand command{luck->Config().RecordID, currentRecord, previousRecord};
        Service<ICommandsProcessor>().Execute(std::move(command)).Forget();
    }
}

// Takes symbol ids separated by semicolons. Unknown ids are logged and left out before the list is
// cut to three, so they don't use up a place: of "a;x;b;c;d" with x unknown, a, b and c remain.
// Fewer than three are passed on as they are.
void DovoredoVaruCheats::SetAsNextResult(const std::string& resultIds) {
    constexpr size_t kMostResults = 3;
    std::vector<std::string> symbols;
    for (const std::string& id : Split(resultIds, ';')) {
        if (Service<IConfigManager>().Get<DovoredoVaruRewardConfig>(id)) {
            symbols.push_back(id);
        } else {
            LogError("There is no spin result with id " + id);
        }
    }
    if (symbols.size() > kMostResults) {
        symbols.resize(kMostResults);
        Note("Too much elements - use 3 first");
    }
    for (DovoredoVaruProcessor* luck : Service<DovoredoVaruService>().PlayableProcessors())
        luck->SlotMachine().OverrideUseResult(symbols);
}

void DovoredoVaruCheats::SetSpinSpeedScale(float speedScale) {
    // Refused before any reel is touched, so the reels keep the scale they had. A valid scale
    // reaches only the reels that the current scene holds at this moment.
    if (speedScale <= 0) return LogError(Format("At a speed of {0} no spin would end", speedScale));
    for (auto* reel : Scenes::Current().AllComponents<DovoredoVaruLineAnimator>(true)) reel->SetSpeedScale(speedScale);
}

}  // namespace game
