#include "support/game/habits/house_habits.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "features/buildings/houses/house_rank.h"
#include "features/buildings/i_product_service.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker_group.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

namespace {

Entities HousesOf(CasualPlayer& player) {
    Entities houses = player.Run.Get<GameState>().Entities;
    std::erase_if(houses,
                  [](const EntityPtr& entity) { return entity->Type != EntityType::House || !entity->IsAvailable(); });
    return houses;
}

bool CanWake(CasualPlayer& player, const GameEntity& entity) {
    const auto* stub = dynamic_cast<const StubConfig*>(entity.Config);
    if (stub && stub->ActivationResource != Constants::kWorkersID) {
        return player.Run.Get<IWallet>().HasEnough(stub->ActivationResource, stub->ActivationResourceCost);
    }
    const auto* house = entity.Find<HouseComponent>();
    return (stub || (house && house->IsBuilt)) && player.Run.Get<GameState>().WorkerGroup->FreeWorkerCount() > 0;
}

bool Wake(CasualPlayer& player, const GameEntity& entity) {
    player.Tap(entity);
    player.Press({"SendWorker", "Pay"});
    return true;
}

// First wakes a house that has all its parts, then parts of houses, which the story needs. Among these, sometimes the
// most advanced one, which takes longest, and sometimes the least advanced one, which soon frees its worker again.
bool Wake(CasualPlayer& player) {
    Entities asleep = player.Asleep();
    std::erase_if(asleep,
                  [&](const EntityPtr& entity) { return CasualPlayer::IsBusy(entity) || !CanWake(player, *entity); });
    if (asleep.empty()) return false;
    const int sign = player.Whim.Below(0, 2) == 0 ? 1 : -1;
    return Wake(player, **std::ranges::max_element(asleep, {}, [sign](const EntityPtr& item) {
                    return std::tuple(item->Type == EntityType::House, item->Id().starts_with("house_"),
                                      sign * item->Config->Experience);
                }));
}

}  // namespace

bool DragPartOntoHouse(CasualPlayer& player) {
    const Entities items = player.Usable();
    for (const EntityPtr& entity : HousesOf(player)) {
        const auto& house = entity->Get<HouseComponent>();
        if (!entity->IsActive || IsAtTopRank(house)) continue;
        const std::vector<std::string>& parts = house.UpgradeConfig->ResourceIDs;
        size_t smallest = player.FreeCells() < CasualPlayer::kCrowded ? 0 : 1;
        for (size_t level = parts.size(); level-- > smallest;) {
            auto part = std::ranges::find(items, parts[level], &GameEntity::Id);
            if (part != items.end()) return player.Drag((*part)->Position(), entity->Position()), true;
        }
    }
    return false;
}

bool WakePartForHouse(CasualPlayer& player) {
    const Entities houses = HousesOf(player);
    for (const EntityPtr& part : player.Asleep()) {
        const bool isSpare =
            std::ranges::any_of(houses, [&](const EntityPtr& house) { return IsSparePartFor(*house, *part); });
        if (isSpare && !CasualPlayer::IsBusy(part) && CanWake(player, *part)) return Wake(player, *part);
    }
    return false;
}

HABIT(Window, "house built") {
    if (!player.Hands.Sees("HouseBuilt/Panel") && !player.Hands.Sees("CharacterExplored/Panel")) return false;
    player.Run.Wait(2);
    return player.Press({"Content/Collect"});
}

HABIT(Goal, "house part") {
    for (const EntityPtr& house : HousesOf(player)) {
        if (house->Get<HouseComponent>().IsBuilt) continue;
        for (const EntityPtr& part : player.Usable()) {
            if (part->Id() == house->ConfigAs<HouseConfig>().PartID) return player.Tap(*part), true;
        }
    }
    return false;
}

HABIT(Goal, "house rank") { return DragPartOntoHouse(player); }

HABIT(Goal, "wake") { return Wake(player); }

// Wakes a seedling of a product that has run out, which the orders need.
HABIT(Goal, "wake seedling") {
    constexpr int kFewProducts = 10;
    const Entities asleep = player.Asleep();
    for (const EntityChain* chain :
         player.Run.Get<IProductService>().GetCurrentProductSourceChains(IngredientType::All)) {
        const std::vector<std::string>& ids = chain->Config->Entities;
        if (player.Run.Get<IWallet>().GetCurrencyAmount(ids.back()) >= kFewProducts) continue;
        for (const EntityPtr& seedling : asleep) {
            if (std::ranges::count(ids, seedling->Id()) > 0 && CanWake(player, *seedling))
                return Wake(player, *seedling);
        }
    }
    return false;
}

// Done before everything else is finished: otherwise many things would never be woken.
HABIT(Open, "send workers") {
    constexpr int kMany = 5;
    return player.Whim.Below(0, std::ssize(player.Asleep()) >= kMany ? 2 : 4) == 0 && Wake(player);
}

HABIT(Claim, "spare piece") {
    if (player.FreeCells() == 0) return false;
    for (const EntityPtr& entity : player.Usable()) {
        bool isSpare =
            entity->Type == EntityType::Stub && player.Run.Get<IObsoleteEntitiesService>().IsEntityObsolete(*entity);
        if (isSpare) return player.Tap(*entity), true;
    }
    return false;
}
