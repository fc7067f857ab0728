#include <algorithm>
#include <functional>
#include <map>
#include <string>
#include <utility>

#include "board/chains/entity_chain_service.h"
#include "economy/energy/i_energy_service.h"
#include "features/buildings/houses/house_rank.h"
#include "features/buildings/i_product_service.h"
#include "liveops/twisted_park/i_park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/views/twisted_generator_view_ui.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker_group.h"
#include "support/game/casual_player.h"
#include "support/game/habits/quest_habits.h"

using namespace engine;
using namespace game;

namespace {

constexpr int kDearestUse = 3;  // energy

bool CanPay(CasualPlayer& player, const GameEntity& source) {
    const auto* cost = source.Find<IHasResourcesCost>();
    const Entities& items = player.Run.Get<GameState>().Entities;
    return !cost || std::ranges::all_of(cost->RequiredResources, [&](const RewardEntry& price) {
        return player.Run.Get<IWallet>().GetCurrencyAmount(price.ResourceID) +
                   std::ranges::count(items, price.ResourceID, &GameEntity::Id) >=
               price.Amount;
    });
}

bool HasWorkerFor(CasualPlayer& player, const GameEntity& entity) {
    const WorkerGroup& workers = *player.Run.Get<GameState>().WorkerGroup;
    const auto* source = dynamic_cast<const ResourceSourceConfig*>(entity.Config);
    return workers.TotalWorkerCount() == 0 || workers.FreeWorkerCount() >= (source ? source->WorkersCount : 1);
}

// The house whose parts it gives, or null.
EntityPtr HouseSuppliedBy(CasualPlayer& player, const GameEntity& entity) {
    const auto* heap = dynamic_cast<const ResourceSourceConfig*>(entity.Config);
    const auto* mine = dynamic_cast<const SourceGeneratorConfig*>(entity.Config);
    const auto* chain = player.Run.Get<EntityChainService>().GetChain(heap   ? heap->HouseChainID
                                                                      : mine ? mine->HouseChainID
                                                                             : "");
    if (!chain) return nullptr;
    const Entities& entities = player.Run.Get<GameState>().Entities;
    auto house = std::ranges::find(entities, chain->Config->Entities.back(), &GameEntity::Id);
    return house == entities.end() ? nullptr : *house;
}

// Of these he harvests no more for now.
bool IsBedOfPlenty(CasualPlayer& player, const GameEntity& entity) {
    constexpr int kPlenty = 60;
    const auto* bed = dynamic_cast<const ProductSourceConfig*>(entity.Config);
    return bed && player.Run.Get<IWallet>().GetCurrencyAmount(bed->Product) >= kPlenty;
}

// Whether so many are waiting to be woken that more would be of no use.
bool AreManyAsleep(CasualPlayer& player, const std::string& prefix) {
    constexpr int kMany = 10;
    return std::ranges::count_if(player.Asleep(),
                                 [&prefix](const EntityPtr& part) { return part->Id().starts_with(prefix); }) >= kMany;
}

// Whether a product is running out and too few beds grow it.
bool LacksBeds(CasualPlayer& player) {
    constexpr int kFewProducts = 10, kEnoughBeds = 2;
    const Entities usable = player.Usable();
    const auto chains = player.Run.Get<IProductService>().GetCurrentProductSourceChains(IngredientType::All);
    return std::ranges::any_of(chains, [&](const EntityChain* chain) {
        const std::vector<std::string>& ids = chain->Config->Entities;
        return player.Run.Get<IWallet>().GetCurrencyAmount(ids.back()) < kFewProducts &&
               std::ranges::count(usable, ids[ids.size() - 2], &GameEntity::Id) < kEnoughBeds;
    });
}

// He doesn't dig for a house that has all its stars, or sow while there is enough of everything.
bool IsWanted(CasualPlayer& player, const GameEntity& entity) {
    if (IsAskedForByQuest(player, entity)) return true;
    if (IsBedOfPlenty(player, entity)) return false;
    if (entity.Type == EntityType::TwistedParkSource) {
        return IsTwistedSourceAwake(player.Run.Get<IParkHealingLiveOpsService>(),
                                    player.Run.Get<ITwistedAreaServiceAdapter>());
    }
    if (EntityPtr house = HouseSuppliedBy(player, entity))
        return !IsAtTopRank(house->Get<HouseComponent>()) && !AreManyAsleep(player, house->Id() + "_");
    return entity.Type != EntityType::ProductSourceGenerator || (LacksBeds(player) && !AreManyAsleep(player, "farm_"));
}

// The order: first what a quest asks for, then what blocks the way or comes from a fair, then beds and seeds, which the
// orders need, and the heaps and the mine of a house that lacks parts.
int RankOf(CasualPlayer& player, const GameEntity& entity) {
    if (IsAskedForByQuest(player, entity)) return -1;
    using enum EntityType;
    constexpr EntityType kFirst[] = {StaticResourceSource, AreaLockingResourceSource, LiveOpsResourceSource,
                                     LiveOpsSourceGenerator};
    if (std::ranges::count(kFirst, entity.Type) > 0) return 0;
    const bool growsProducts =
        entity.Type == EntityType::ProductResourceSource || entity.Type == EntityType::ProductSourceGenerator;
    if (growsProducts && player.HasPlentyOfEnergy()) return 1;
    EntityPtr house = HouseSuppliedBy(player, entity);
    if (!house || house->Get<HouseComponent>().IsBuilt) return 3;
    return entity.Type == EntityType::ResourceSource ? 1 : 2;
}

int PriceOf(const GameEntity& source) {
    const auto* cost = source.Find<IHasResourcesCost>();
    int price = 0;
    for (const RewardEntry& entry : cost ? cost->RequiredResources : std::vector<RewardEntry>{}) price += entry.Amount;
    return price;
}

// Whether the entity has a bubble, because it is ready for a harvest.
bool HasBubble(const EntityPtr& entity) {
    const auto* timer = entity->Find<IUpdatableEntity>();
    const auto* aviary = entity->Find<AviaryComponent>();
    return timer && timer->IsFinished && entity->Type != EntityType::House && !(aviary && aviary->IsBroken());
}

bool Harvest(CasualPlayer& player) {
    if (player.FreeCells() == 0) return false;
    Entities entities = player.Usable();
    player.Whim.Shuffle(entities);  // a house may hide one of them
    for (const EntityPtr& entity : entities) {
        if (HasBubble(entity) && !IsBedOfPlenty(player, *entity)) return player.Tap(*entity), true;
    }
    return false;
}

using Choice = std::function<bool(const GameEntity& source)>;

bool UseSource(CasualPlayer& player, const Choice& choice) {
    bool hasEnergy = player.Run.Get<IEnergyService>().Has(kDearestUse);
    Entities idle = player.Usable();
    std::erase_if(idle, [&](const EntityPtr& entity) {
        const auto* generator = entity->Find<SourceGeneratorComponent>();
        bool wantsRest = generator && generator->IsOnTimeout;
        return !entity->Has<IProducingComponent>() || CasualPlayer::IsBusy(entity) || !choice(*entity) ||
               !((hasEnergy && CanPay(player, *entity)) || wantsRest) || !HasWorkerFor(player, *entity) ||
               !IsWanted(player, *entity);
    });
    if (idle.empty()) return false;
    // The most expensive source gives the best items, which need the least room.
    const bool wantsBest = player.HasPlentyOfEnergy() || player.IsBoardLarge();
    player.Tap(*std::ranges::min(idle, {}, [&](const EntityPtr& entity) {
        return std::pair(RankOf(player, *entity), wantsBest ? -PriceOf(*entity) : 0);
    }));
    player.Press({"Use", "Clear", "Start", "SendWorker", "SendWorkers"});
    return true;
}

}  // namespace

HABIT(Harvest, "harvest") { return Harvest(player); }

// A bubble that blocks a move disappears with the harvest.
HABIT(Unblock, "harvest") { return player.HasJustMissed && Harvest(player); }

HABIT(Produce, "source") {
    return UseSource(player, [](const GameEntity&) { return true; });
}

// He has waited for it since his last visit. At the beginning, he needs his energy for the bushes.
HABIT(Claim, "the story's next turn") {
    if (!player.HasPlentyOfEnergy()) return false;
    auto isNext = [&player](const GameEntity& source) {
        return source.Type == EntityType::StaticResourceSource && IsAskedForByQuest(player, source);
    };
    for (const EntityPtr& source : player.Usable()) {
        if (player.FreeCells() > 0 && isNext(*source) && HasBubble(source)) return player.Tap(*source), true;
    }
    return UseSource(player, isNext);
}

HABIT(Goal, "source for a quest") {
    return UseSource(player, [&player](const GameEntity& source) { return IsAskedForByQuest(player, source); });
}

// Beds cost nothing but a tap, and seeds little.
HABIT(Harvest, "tend beds") {
    return UseSource(player, [](const GameEntity& source) {
        return source.Type == EntityType::ProductResourceSource || source.Type == EntityType::ProductSourceGenerator;
    });
}

// Without milk or ore, no order can be made. So every fourth move uses a bed for a product that has run out, even if
// there is something to merge.
HABIT(Merge, "tend missed beds") {
    constexpr int kFewProducts = 20;
    return player.Whim.Below(0, 4) == 0 && UseSource(player, [&player](const GameEntity& source) {
               const auto* bed = dynamic_cast<const ProductSourceConfig*>(source.Config);
               return bed && player.Run.Get<IWallet>().GetCurrencyAmount(bed->Product) < kFewProducts;
           });
}

// If the board is full of bubbles, every fifth move harvests one, even if there is something to merge.
HABIT(Merge, "bubbles") {
    constexpr int kMany = 4;
    return player.HasRoom() && player.Whim.Below(0, 5) == 0 &&
           std::ranges::count_if(player.Usable(), HasBubble) >= kMany && Harvest(player);
}

// Energy comes back with time, so it mustn't stay full: above a fifth of its maximum, every fourth move uses a source,
// and above twice the maximum, every second one. But he first merges three bushes into a better one.
HABIT(Merge, "full bar") {
    const auto& energy = player.Run.Get<IEnergyService>();
    if (energy.IsWithoutEnergy() || !player.HasRoom()) return false;
    const float bars = static_cast<float>(energy.GetCurrentAmount()) / energy.CalculateMaxEnergy();
    if (bars < 0.2f || player.Whim.Below(0, bars < 2 ? 4 : 2) > 0) return false;
    std::map<std::string, int> idle;
    for (const EntityPtr& source : player.Usable()) idle[source->Id()] += !CasualPlayer::IsBusy(source);
    return UseSource(player, [&idle](const GameEntity& source) {
        const bool canGrow = !source.Config->MergedID.empty() && idle[source.Id()] >= 3;
        return PriceOf(source) > 0 && !canGrow;
    });
}

// The story needs a house that isn't built yet, so he always uses its mine.
HABIT(Open, "dig") {
    return player.FreeCells() >= CasualPlayer::kCrowded && UseSource(player, [&player](const GameEntity& source) {
               EntityPtr house = HouseSuppliedBy(player, source);
               return house && !house->Get<HouseComponent>().IsBuilt;
           });
}
