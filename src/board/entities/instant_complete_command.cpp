#include "board/entities/instant_complete_command.h"

#include <map>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::InstantCompleteCommand)

namespace game {

using namespace engine;

Task<> InstantCompleteCommandHandler::Process(InstantCompleteCommand& command, const CommandContext&) {
    if (!command.UpdatableEntity) throw std::invalid_argument("there is no countdown to complete");
    bool hasPrice = !command.CurrencyAmount.empty() && command.CurrencyAmount.size() == command.CurrencyId.size();
    if (hasPrice) ThrowIfShort(command);

    if (auto* component = dynamic_cast<EntityComponent*>(command.UpdatableEntity)) {
        _events.Trigger<InstantCompleteEvent>(component->Entity->Shared());
    }
    command.UpdatableEntity->TimeLeft = 0;

    if (hasPrice) {
        Pay(command);
    } else {
        LogError(command.CurrencyAmount.empty() ? "Reward parameters not specified" : "Incorrect number of parameters");
    }
    co_return;
}

void InstantCompleteCommandHandler::ThrowIfShort(const InstantCompleteCommand& command) const {
    std::map<std::string_view, int64_t> totals;
    for (size_t i = 0; i < command.CurrencyId.size(); ++i) {
        const std::string& id = command.CurrencyId[i];
        if (command.CurrencyAmount[i] <= 0) continue;
        int64_t total = totals[id] += command.CurrencyAmount[i];
        int held = _wallet.GetCurrencyAmount(id);
        if (held < total) {
            throw std::invalid_argument(
                Format("Completing at once costs {0} {1}, but the wallet holds {2}", total, id, held));
        }
    }
}

void InstantCompleteCommandHandler::Pay(const InstantCompleteCommand& command) {
    for (size_t i = 0; i < command.CurrencyId.size(); ++i) {
        if (command.CurrencyAmount[i] > 0) _wallet.RemoveCurrency(command.CurrencyId[i], command.CurrencyAmount[i]);
    }
    _analytics.SendCurrency(command.CurrencyId, command.CurrencyAmount, command.AnalyticsData);
}

}  // namespace game
