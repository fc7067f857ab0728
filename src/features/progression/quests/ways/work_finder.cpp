/*
 * Tells what has to happen before a given thing on the board can be used, and leads to the first
 * missing step. With picks the rules by the kind and state of the thing; each branch ends in the
 * thing itself, a wait on a timer, a busy worker or something lacking. For what is lacking
 * ToLacking asks _ways, which in turn calls With and ToMake for its candidates, so the two classes
 * recurse until something usable or a wait is found. PlusSteps counts what remains to be done
 * after the lead on the way back up.
 */
#include "features/progression/quests/ways/work_finder.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "economy/energy/i_energy_service.h"
#include "features/buildings/characters/control/character_orders_amount_control_service.h"
#include "features/buildings/characters/order_phase.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "features/buildings/workers/worker_service.h"
#include "features/harbor/harbor_service.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/production/i_producing_service.h"
#include "features/progression/quests/ways/piece_to_drag.h"
#include "features/progression/quests/ways/target_gate.h"
#include "features/progression/quests/ways/way_finder.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/components/producer_components.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/workers/super_worker_task.h"
#include "simulation/workers/worker.h"

namespace game {

using namespace engine;

// The order of the checks matters. Characters, the harbor and builders have rules of their own for
// their timers, so they go before the general timer check, and a running timer goes before the
// questions of price and workers.
QuestLead WorkFinder::With(const EntityPtr& thing) const {
    if (thing->Type == EntityType::Character) return WithNeighbour(thing);
    if (thing->Type == EntityType::Harbor) return WithQuay(thing);
    if (thing->Type == EntityType::Builder) return WithBeaver(thing);
    const auto* timer = thing->Find<IUpdatableEntity>();
    // At least one second, so that a timer about to end still counts as a wait and not as usable
    // now.
    if (timer && timer->IsActive) return QuestLead(thing).After(std::max(timer->TimeLeft, 1.f));
    if (thing->Type == EntityType::House) return thing->IsActive ? thing : WithSite(thing);
    if (!thing->IsActive) return WithSleeper(thing);
    const auto* price = thing->Find<IHasResourcesCost>();
    const auto* tree = thing->Find<ProductSourceComponent>();
    // Without a price, with a finished timer or with a tree that isn't finished, there is nothing
    // to pay, and he can use it at once.
    if (!price || (timer && timer->IsFinished) || (tree && !tree->IsFinished)) return thing;

    // One step remains after getting what is lacking: starting the thing itself.
    if (QuestLead lacking = ToLacking(price->RequiredResources, thing)) return lacking.PlusSteps(1);
    const auto* mine = thing->Find<SourceGeneratorComponent>();
    QuestLead start = _producing->CanStart(*thing) ? thing : WithFox(thing);
    return mine && mine->IsOnTimeout ? start.PlusSteps(2) : start;  // a worker must clear the mine first
}

QuestLead WorkFinder::WithSleeper(const EntityPtr& thing) const {
    const auto* stub = dynamic_cast<const StubConfig*>(thing->Config);
    // Workers aren't a currency to collect, so this price is met by a free worker. Other prices go
    // through ToLacking.
    if (!stub || stub->ActivationResource == Constants::kWorkersID) return WithFox(thing);
    const RewardEntry price(stub->ActivationResource, stub->ActivationResourceCost);
    const QuestLead lacking = ToLacking({&price, 1}, thing);
    return lacking ? lacking.PlusSteps(1) : thing;
}

QuestLead WorkFinder::WithSite(const EntityPtr& house) const {
    // A house that is built but not active yet needs a worker; before that it needs its part.
    if (house->Get<HouseComponent>().IsBuilt) return WithFox(house);
    const std::string& part = house->ConfigAs<HouseConfig>().PartID;
    // A part that lies ready is used before a new one is sought. If there is no way to either, the
    // endless wait keeps the site as a target of last resort.
    QuestLead soonest = _ways->ToUse([&](const GameEntity& thing) { return thing.IsActive && thing.Id() == part; });
    if (!soonest) soonest = _ways->To([&](const GameEntityConfig& item) { return item.Id == part; });
    return soonest ? soonest.PlusSteps(1) : QuestLead(house).After(QuestLead::kEndless);
}

// Without an order, or when none can be made, the lead is empty. While the neighbour rests, two
// more steps follow the wait; before an order, one follows once its price is there.
QuestLead WorkFinder::WithNeighbour(const EntityPtr& neighbour) const {
    const auto& timer = neighbour->Get<IUpdatableEntity>();
    switch (PhaseOf(*neighbour)) {
        case OrderPhase::Ready: return neighbour;
        case OrderPhase::InProgress: return QuestLead(neighbour).After(std::max(timer.TimeLeft, 1.f));
        case OrderPhase::Resting: return QuestLead(neighbour).After(std::max(timer.TimeLeft, 1.f)).PlusSteps(2);
        case OrderPhase::WithoutOrder: return {};
        case OrderPhase::PreOrder: break;
    }
    const ProductConfig* order = OrderOf(*neighbour, _configs);
    if (!order || !_orders->CanMakeOrder(*neighbour)) return {};
    const QuestLead lacking =
        ToLacking(RewardEntryUtils::CreateList(order->ResourceIDs, order->ResourceValues), neighbour);
    return (lacking ? lacking : QuestLead(neighbour)).PlusSteps(1);
}

QuestLead WorkFinder::WithBeaver(const EntityPtr& beaver) const {
    for (const auto& task : _state.SuperWorkerTasks) {
        // The job ends when either the worker or the target runs out, and the speed shortens it:
        // with 600 and 900 seconds left at speed 2 the wait is 300.
        const float left = std::min(task->WorkerComponent->TimeLeft, task->TargetUpdatable->TimeLeft);
        if (task->WorkerEntity == beaver) return QuestLead(task->TargetEntity).After(left / task->WorkerSpeed);
    }
    // A copy, because erase_if and the sorting below must not touch the list of the game.
    Entities work = _state.Entities;
    std::erase_if(
        work, [this](const EntityPtr& thing) { return !thing->IsAvailable() || !_beavers->CanSpeedUpEntity(*thing); });
    if (!work.empty()) {
        auto takesHim = [&beaver](const EntityPtr& thing) {
            return std::min(thing->Get<IUpdatableEntity>().TimeLeft, beaver->Get<SuperWorkerComponent>().TimeLeft);
        };
        // Picks what keeps him busy longest. With 30 minutes left in him, jobs of 20, 45 and 60
        // minutes count as 20, 30 and 30. max_element returns the first of equals, so sorting by
        // distance first makes the nearer of the last two win.
        work = SortedByDistance(std::move(work), beaver->Position());
        return DragTo(beaver, (*std::ranges::max_element(work, {}, takesHim))->Position(), _map);
    }
    // With nothing to speed up, the way leads to an item that workers activate. Failing that, it
    // points at the builder himself.
    const QuestLead part = _ways->To([](const GameEntityConfig& item) {
        const auto* stub = dynamic_cast<const StubConfig*>(&item);
        return stub && stub->ActivationResource == Constants::kWorkersID;
    });
    return part ? part.PlusSteps(1) : beaver;
}

QuestLead WorkFinder::WithQuay(const EntityPtr& quay) const {
    if (!quay->Get<HarborComponent>().IsOpened) {
        const std::string& opener = quay->ConfigAs<HarborConfig>().RequiredHouse;
        return _ways->To([&](const GameEntityConfig& item) { return item.Id == opener; }).PlusSteps(1);
    }
    QuestLead soonest;
    // If no ship offers a way, the lead stays empty.
    for (const ShipPtr& ship : _harbor->Ships()) _gate.Prefer(soonest, WithShip(*ship, quay));
    return soonest;
}

QuestLead WorkFinder::WithShip(const HarborShipData& ship, const EntityPtr& quay) const {
    switch (ship.State) {
        case ShipState::Closed: return _harbor->IsLevelReachedFor(ship) ? QuestLead(quay).PlusSteps(1) : QuestLead();
        case ShipState::InProgress: return QuestLead(quay).After(std::max(ship.TimeLeft, 1.f)).PlusSteps(1);
        case ShipState::Rewards:
        case ShipState::Finished: return QuestLead(quay).PlusSteps(1);
        case ShipState::Loading: break;
    }
    RewardEntries cargo;
    int count = 0;
    for (const ShipCargoData& slot : ship.Cargo) {
        // Closed slots and full ones ask for nothing. The count adds up units, not slots: slots
        // that lack 3 and 2 make 5 steps.
        if (!slot.IsOpened || MissingCount(slot) == 0) continue;
        cargo.emplace_back(slot.ProductID, MissingCount(slot));
        count += MissingCount(slot);
    }
    const QuestLead lacking = ToAfford(cargo);
    // When nothing is lacking, he can load what he has, so the quay itself is the target.
    return lacking ? lacking.PlusSteps(count) : quay;
}

QuestLead WorkFinder::ToMake(int count, std::span<const std::string> goodsIds) const {
    QuestLead soonest;
    for (const HouseConfig* house : _configs.Get<HouseConfig>()) {
        const bool makesIt = std::ranges::any_of(house->Goods, [&](const std::string& id) {
            return goodsIds.empty() || std::ranges::count(goodsIds, id) > 0;
        });
        if (!makesIt) continue;
        // An unavailable house is treated as if it didn't stand.
        const EntityPtr standing =
            FirstWhere(_state, [&](const GameEntity& thing) { return thing.Id() == house->Id && thing.IsAvailable(); });
        // A house that isn't built yet would only take longer.
        if (soonest && !(standing && standing->IsActive)) continue;
        // For a house that isn't active, To leads to its site if that is within reach, otherwise
        // to pieces of the house.
        _gate.Prefer(soonest,
                     standing && standing->IsActive
                         ? MakeIn(standing, count, goodsIds)
                         : _ways->To([&](const GameEntityConfig& item) { return item.Id == house->Id; }).PlusSteps(2));
    }
    return soonest;
}

QuestLead WorkFinder::MakeIn(const EntityPtr& house, int count, std::span<const std::string> goodsIds) const {
    const auto& line = house->Get<ManufacturingComponent>();
    auto isWanted = [&](const std::string& id) {
        // GoodsInProgress is empty while the house is idle. Without the check for an empty id, an
        // idle house would count as making something whenever goodsIds is empty.
        return !id.empty() && (goodsIds.empty() || std::ranges::count(goodsIds, id) > 0);
    };
    if (std::ranges::any_of(line.CompletedGoods, isWanted)) return house;
    // The comparison result adds 1 when the goods in progress are wanted: one queued and one in
    // progress cover a count of 2, so nothing more is started.
    const auto onTheirWay = std::ranges::count_if(line.QueuedGoods, isWanted) + isWanted(line.GoodsInProgress);
    if (onTheirWay >= count || !ManufacturingService::CanAddToQueue(*house)) {
        // Finished goods or an idle house mean that he can do something there now. Otherwise he
        // waits for the goods in progress, not for the whole queue.
        if (!line.CompletedGoods.empty() || line.GoodsInProgress.empty()) return QuestLead(house).PlusSteps(1);
        const double left = _goods->GetManufacturingTimeLeft(line).TotalSeconds();
        return QuestLead(house).After(std::max(static_cast<float>(left), 1.f));
    }
    // If the house doesn't know the recipe yet, it learns it by making other goods.
    const bool knowsIt = std::ranges::any_of(line.UnlockedGoods, isWanted);
    QuestLead soonest;
    for (const std::string& id : line.UnlockedGoods) {
        const auto* goods = _configs.Get<GoodsConfig>(id);
        // If a wanted recipe is known, the others are skipped; if not, each unlocked one is a
        // candidate.
        if (!goods || (knowsIt && !isWanted(id))) continue;
        const QuestLead lacking =
            ToLacking(RewardEntryUtils::CreateList(goods->ResourcesIds, goods->ResourcesValues), house);
        _gate.Prefer(soonest, (lacking ? lacking : QuestLead(house)).PlusSteps(1));
    }
    return soonest;
}

// Stops at the first cost that isn't covered and returns an empty lead when all are. The payee may
// be null; then nothing is paid from the board.
QuestLead WorkFinder::ToLacking(std::span<const RewardEntry> price, const EntityPtr& payee) const {
    const bool isPaidFromBoard = payee && payee->Has<IHasResourcesCost>();
    for (const RewardEntry& cost : price) {
        const std::string& id = cost.ResourceID;
        if (id != _energy.EnergyId()) {
            // Only a source takes items from the board as payment, too.
            const int owned = _wallet.GetCurrencyAmount(id) + (isPaidFromBoard ? CountOnBoard(_state, id) : 0);
            if (owned >= cost.Amount) continue;
            const int missing = cost.Amount - owned;
            // Items on the board are already part of "owned" for a source, so only new ones help.
            // With a price of 5, 2 in the wallet and 1 on the board, 2 are missing; ToMore would
            // lead back to the one already counted.
            const QuestLead more = isPaidFromBoard ? _ways->ToNew(id, missing) : _ways->ToMore(id, missing);
            return more ? more.ForLackOf(id) : QuestLead(payee).After(QuestLead::kEndless);
        }
        if (cost.Amount == 0 || _energy.Has(cost.Amount)) continue;
        QuestLead soonest = _ways->ToMore(id).ForLackOf(id);
        const auto* period = _configs.Get<MetaConfig>(Constants::kEnergyRestorationTime);
        const int refills = cost.Amount - _energy.GetCurrentAmount();
        // Waiting for energy competes with the ways to get some. For a cost of 10 with 7 left and
        // a period of 120, the wait is 3 * 120 = 360 seconds. Without the setting a point counts
        // as one second.
        _gate.Prefer(soonest, QuestLead(payee).After(static_cast<float>(refills * (period ? period->GetInt() : 1))));
        return soonest;
    }
    return {};
}

// When no worker can take the job, the lead goes to the thing whose worker is free soonest, not to
// the job itself.
QuestLead WorkFinder::WithFox(const EntityPtr& job) const {
    if (_workers->HasWorkersFor(*job)) return job;
    QuestLead soonest;
    for (const auto& fox : _state.Workers()) {
        if (!fox->IsFree())
            _gate.Prefer(soonest, QuestLead(fox->AssignedEntity).After(std::max(fox->Updatable->TimeLeft, 1.f)));
    }
    return soonest.ForLackOf(Constants::kWorkersID);
}

}  // namespace game
