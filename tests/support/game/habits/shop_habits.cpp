/*
 * Decides what he buys, and works the energy shop, the stall and the energy generators. The
 * helpers above the habits only judge: ToSpare gives the money that is free, WantsWare judges one
 * ware, and WareToBuy picks among those it accepts. Habits outside the windows open a shop only if
 * there is something to get, and the Window habits ask the same helpers again before they pay. So
 * both sides must keep using the same rules, or he would open a shop and find nothing to do in it.
 */
#include "board/chains/entity_chain_service.h"
#include "economy/currencies/currency_service.h"
#include "economy/energy/i_energy_service.h"
#include "economy/energy_shop/handlers/soft_handlers.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "economy/shops/resources_shop_service.h"
#include "features/buildings/i_decorating_service.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/shop_configs.h"
#include "save/constants.h"
#include "save/sections/shop_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/casual_player.h"
#include "support/game/habits/quest_habits.h"

using namespace engine;
using namespace game;

namespace {

constexpr std::string_view kTreats = "shop_special";

// The amount that he can spend. He keeps what the next areas will cost.
int ToSpare(CasualPlayer& player, const std::string& currency) {
    // Negative when more is set aside than he owns: 100 in the wallet with 300 set aside gives
    // -200. WantsWare relies on this to see that a tool is lacking.
    return player.Run.Get<IWallet>().GetCurrencyAmount(currency) - player.SetAside(currency);
}

// With coins he buys baskets until their price has risen too far.
bool WantsBasket(CasualPlayer& player, IEnergyShopProcessor& shop) {
    constexpr int kDearestBasket = 600;
    const int price = shop.EnergyShopSoftItemHandler().BundlePrice();
    return price <= kDearestBasket && price <= ToSpare(player, Constants::kSoftCurrencyId);
}

// He doesn't buy things of which there are enough on the board.
bool HasEnoughOf(CasualPlayer& player, const std::string& item) {
    constexpr int kFew = 5;
    // Counts everything on the board, not just what is usable now, so sleeping items count too.
    return std::ranges::count(player.Run.Get<GameState>().Entities, item, &GameEntity::Id) >= kFew;
}

bool IsLook(CasualPlayer& player, const ResourcesShopItemData& ware) {
    const auto& shop = player.Run.Get<ResourcesShopService>();
    return player.Run.Get<IDecoratingService>().IsDecoration(shop.GetItemReward(ware).ResourceID);
}

// He saves for the next new look, once he has seen it on sale.
int SavedForALook(CasualPlayer& player, const std::string& currency) {
    const auto& shop = player.Run.Get<ResourcesShopService>();
    int cheapest = 0;
    for (const ResourcesShopItemData* ware : shop.GetItemsData()) {
        const RewardEntry price = shop.GetItemPrice(*ware);
        if (price.ResourceID != currency || shop.IsSoldOut(*ware) || !IsLook(player, *ware)) continue;
        // 0 stands for "none found yet", so the first price is taken as it is. Looks at 300 and
        // 200 give 200; without a look in this currency the result stays 0 and nothing is held
        // back.
        cheapest = cheapest == 0 ? price.Amount : std::min(cheapest, price.Amount);
    }
    return cheapest;
}

// Whether he has the tools to open a source of this kind to its end.
bool HasToolsFor(CasualPlayer& player, const std::string& item) {
    const auto* source = player.Run.Get<IConfigManager>().Get<ResourceSourceConfig>(item);
    // Items that aren't sources have no such config. For a source, the first cost decides whether
    // it is opened with tools at all.
    if (!source || !source->ResourceCostIDs.front().starts_with("tool_")) return false;
    for (size_t i = 0; i < source->ResourceCostIDs.size(); ++i) {
        const std::string& tool = source->ResourceCostIDs[i];
        // IDs and values belong together by index. With 5 of a tool, 3 of them set aside, 2 are
        // left, which is too few for a cost of 3.
        if (ToSpare(player, tool) < std::stoi(source->ResourceCostValues[i])) return false;
    }
    return true;
}

// At the market, he buys what his present house and neighbour lack, seedlings of products that have run out, and tools
// that something needs. For gems he buys treats, and for buttons anything that the meadow sells.
bool WantsWare(CasualPlayer& player, const ResourcesShopItemData& ware) {
    constexpr int kRich = 4, kGenerous = 2;  // times the price
    constexpr int kFewProducts = 6;
    const auto& shop = player.Run.Get<ResourcesShopService>();
    const RewardEntry price = shop.GetItemPrice(ware);
    const std::string item = shop.GetItemReward(ware).ResourceID;
    // The order of the cases below matters: the first that fits the ware decides, and the later
    // ones rely on the earlier ones having been ruled out.
    if (shop.IsSoldOut(ware) || HasEnoughOf(player, item)) return false;
    // The full spare amount counts here, without SavedForALook, because this is what he has been
    // saving for.
    if (IsLook(player, ware)) return price.Amount <= ToSpare(player, price.ResourceID);
    const bool hasRoom = player.HasRoom();
    if (HasToolsFor(player, item)) return hasRoom && price.Amount <= ToSpare(player, price.ResourceID);
    // From here on, savings for a look are off limits. With 500 to spare and the cheapest look at
    // 200, 300 remain.
    const int spare = ToSpare(player, price.ResourceID) - SavedForALook(player, price.ResourceID);
    // A ware for 50 needs 200 to spare here; with kGenerous it would need 100.
    if (price.ResourceID == Constants::kWandsId) return hasRoom && price.Amount * kRich <= spare;
    if (price.ResourceID == Constants::kZooCurrency) return hasRoom && price.Amount * kGenerous <= spare;
    if (price.ResourceID == Constants::kHardCurrencyId) {
        return shop.GetItemConfig(ware.Id)->Tab == kTreats && price.Amount > 0 && player.FreeCells() > 0 &&
               price.Amount * kGenerous <= ToSpare(player, Constants::kHardCurrencyId);
    }
    if (price.ResourceID != Constants::kSoftCurrencyId) return false;
    // A tool is bought only when the wallet holds less of it than is set aside. It needs no room
    // on the board and may use what is saved for a look.
    if (player.Run.Get<CurrencyService>().IsTool(item))
        return ToSpare(player, item) < 0 && price.Amount <= ToSpare(player, price.ResourceID);
    if (price.Amount * kRich > spare) return false;
    if (const auto* seedling = player.Run.Get<EntityChainService>().GetChainOfEntity(item);
        seedling && seedling->Config->Type == EntityType::ProductResourceSource) {
        // The last entity of the chain is the product, and the wallet tells how many he has. The
        // product itself may be bought even on a crowded board; earlier stages need room.
        return (hasRoom || item == seedling->Config->Entities.back()) &&
               player.Run.Get<IWallet>().GetCurrencyAmount(seedling->Config->Entities.back()) < kFewProducts;
    }
    return hasRoom && (ware.Id.starts_with("shop_house") || ware.Id.starts_with("shop_character"));
}

bool WantsFreeWare(CasualPlayer& player) {
    const auto& shop = player.Run.Get<ResourcesShopService>();
    const ResourcesShopItemData* ware = shop.GetFreeItem();
    return ware && !HasEnoughOf(player, shop.GetItemReward(*ware).ResourceID);
}

// The dearest that he can afford.
const ResourcesShopItemData* WareToBuy(CasualPlayer& player) {
    const auto& shop = player.Run.Get<ResourcesShopService>();
    const ResourcesShopItemData* best = nullptr;
    for (const ResourcesShopItemData* ware : shop.GetItemsData()) {
        if (!WantsWare(player, *ware)) continue;
        // Of equal prices, the first in the shop's order stays.
        if (!best || shop.GetItemPrice(*ware).Amount > shop.GetItemPrice(*best).Amount) best = ware;
    }
    return best;
}

}  // namespace

HABIT(Claim, "energy generator") {
    for (const EntityPtr& entity : player.Usable()) {
        const auto* generator = entity->Find<EnergyGeneratorComponent>();
        if (!generator) continue;
        bool hasRunDown = entity->Get<IUpdatableEntity>().IsFinished && !generator->WaitingForReset;
        // With a capacity of 100, a tap is worth it from 25 energy on. A generator that has run
        // down is tapped whatever it holds, unless it is waiting for its reset.
        if (hasRunDown || generator->CurrentEnergy >= generator->MaxCapacity / 4) return player.Tap(*entity), true;
    }
    return false;
}

HABIT(Refill, "energy shop") {
    constexpr int kLittleEnergy = 10;
    if (player.Run.Get<IEnergyService>().Has(kLittleEnergy) || !player.Hands.Sees("Energy/Icon")) return false;
    IEnergyShopProcessor& shop = *player.Run.Get<IEnergyShopService>().GetActualProcessor();
    // Lottery() may be null, so it is checked before IsActive is read.
    bool canDraw = shop.Lottery() && shop.Lottery()->IsActive;
    return (canDraw || shop.IsFreeBundleAvailable() || WantsBasket(player, shop)) && player.Press({"Energy/Icon"});
}

HABIT(Window, "energy shop") {
    // The cup game comes before the shop's own panel, and either way the shop isn't touched in
    // this move. He picks a cup while he is asked to, and otherwise closes the game.
    if (player.Hands.Sees("CupGame/Panel")) {
        return (player.Hands.Sees("Content/Pick") && player.Press({"Cup2/China", "Cup1/China", "Cup3/China"})) ||
               player.Press({"CupGame/Panel/Close"});
    }
    if (!player.Hands.Sees("EnergyShop/Panel")) return false;
    // What costs nothing goes first; the basket is considered only when neither button could be
    // pressed.
    if (player.Press({"Present/Action/Take", "Cups/Action/Play"})) return true;
    return WantsBasket(player, *player.Run.Get<IEnergyShopService>().GetActualProcessor()) &&
           player.Press({"Basket/Action/Pay"});
}

HABIT(Refill, "stall") {
    return player.Hands.Sees("ShopButton/Badge") && WantsFreeWare(player) && player.Press({"ShopButton"});
}

// Once a visit, for all that he wants.
HABIT(Goal, "market") {
    // IsFirstTimeInVisit comes after WareToBuy, so the visit isn't used up while there is nothing
    // he wants.
    return player.Hands.Sees("ShopButton") && !player.HasDoneInVisit("market") && WareToBuy(player) &&
           player.IsFirstTimeInVisit("market") && player.Press({"ShopButton"});
}

HABIT(Window, "stall") {
    if (!player.Hands.Sees("Stall/Panel")) return false;
    const auto& shop = player.Run.Get<ResourcesShopService>();
    const ResourcesShopItemData* free = WantsFreeWare(player) ? shop.GetFreeItem() : nullptr;
    if (!free) {
        const ResourcesShopItemData* ware = WareToBuy(player);
        if (!ware) return false;
        const std::string& tab = shop.GetItemConfig(ware->Id)->Tab;
        // When the ware isn't in the list on view, he switches to its tab instead. The next move
        // chooses a ware anew and can then tap it.
        return TapInList(player, ware->Id + "/OnSale/Pay", tab == kTreats ? "Treats/Viewport" : "Wares/Viewport") ||
               player.Press({tab.c_str()});
    }
    std::string take = free->Id + "/OnSale/Take";
    // The result is ignored on purpose: what counts is whether the free ware can be taken
    // afterwards.
    player.Press({shop.GetItemConfig(free->Id)->Tab.c_str()});
    return player.Press({take.c_str()});
}
