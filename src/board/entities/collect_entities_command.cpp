/*
 * Pays the wallet for collectable entities, removes them from the board and tells analytics and
 * listeners. Process sorts the entities, drops those that have left the board, then pays for and
 * destroys the rest one by one. A single collection reports each item at once, while an automatic
 * one leaves that to ReportSweep, which sends sums.
 */
#include "board/entities/collect_entities_command.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "board/entities/entity_remover.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/entities/item_configs.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::CollectEntitiesCommand)

namespace game {

using namespace engine;

namespace {

CurrencyEventData CollectedFrom(std::string itemId) { return {true, std::move(itemId), "collectable_entity", "level"}; }

}  // namespace

Task<> CollectEntitiesCommandHandler::Process(CollectEntitiesCommand& command, const CommandContext&) {
    Entities collected = SortedByDistance(command.Entities, command.Position);
    // The caller has waited for a flight. Entities that were merged or collected in the meantime must not pay.
    std::erase_if(collected, [this](const EntityPtr& entity) { return !IsOnBoard(_state, entity); });

    for (size_t i = 0; i < collected.size(); ++i) {
        const auto& config = collected[i]->ConfigAs<CollectableConfig>();
        _wallet.AddCurrency(config.ResourceID, config.Count);
        // The index counts only the entities that are left, so dropped ones cause no gaps. With a
        // Delay of 0.1, three entities get 0, 0.1 and 0.2 in a sweep, but 0.1 each otherwise.
        float delay = command.IsAutoCollectable ? command.Delay * static_cast<float>(i) : command.Delay;
        _remover.Destroy(collected[i], DelayDestroyMethod{delay}, {});
        if (!command.IsAutoCollectable)
            _analytics.SendCurrency(config.ResourceID, config.Count, CollectedFrom(config.Id));
    }
    if (command.IsAutoCollectable) ReportSweep(collected);

    // The list still holds the destroyed entities, so listeners can read them.
    _events.Trigger<EntitiesCollectedEvent>(collected);
    if (command.IsAutoCollectable) _events.Trigger<AutoCollectablesClaimedEvent>(collected);
    co_return;
}

// Adds up the amounts by currency: items worth 5, 5 and 20 of one currency give one report of 30.
void CollectEntitiesCommandHandler::ReportSweep(const Entities& collected) {
    struct Total {
        std::string Currency;
        const GameEntity* First = nullptr;
        int Amount = 0;
    };
    std::vector<Total> totals;
    for (const EntityPtr& entity : collected) {
        const auto& config = entity->ConfigAs<CollectableConfig>();
        auto total = std::ranges::find(totals, config.ResourceID, &Total::Currency);
        // The insertion may move the vector's storage, so the iterator is taken anew from its
        // result.
        if (total == totals.end()) total = totals.insert(total, {config.ResourceID, entity.get()});
        total->Amount += config.Count;
    }

    std::vector<std::string> tools;
    std::vector<int> toolAmounts;
    for (const Total& total : totals) {
        _analytics.SendCurrency(total.Currency, total.Amount, CollectedFrom(total.First->Id()));
        // The first entity found for a currency decides whether the whole total counts as a tool.
        if (total.First->Type != EntityType::Tool) continue;
        tools.push_back(total.Currency);
        toolAmounts.push_back(total.Amount);
    }
    // Tools are reported again, together in one call and without an item id.
    _analytics.SendCurrency(tools, toolAmounts, CollectedFrom({}));
}

}  // namespace game
