#include "economy/energy/i_energy_service.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "economy/shops/resources_shop_service.h"
#include "save/config/world/shop_configs.h"
#include "save/sections/shop_data.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

// He takes what is free, and keeps his coins for the island.

HABIT(Claim, "energy generator") {
    for (const EntityPtr& entity : player.Usable()) {
        const auto* generator = entity->Find<EnergyGeneratorComponent>();
        if (!generator) continue;
        bool hasRunDown = entity->Get<IUpdatableEntity>().IsFinished && !generator->WaitingForReset;
        if (hasRunDown || generator->CurrentEnergy >= generator->MaxCapacity / 4) return player.Tap(*entity), true;
    }
    return false;
}

HABIT(Refill, "energy shop") {
    constexpr int kLittleEnergy = 10;
    if (player.Run.Get<IEnergyService>().Has(kLittleEnergy) || !player.Hands.Sees("Energy/Icon")) return false;
    const IEnergyShopProcessor& shop = *player.Run.Get<IEnergyShopService>().GetActualProcessor();
    bool canDraw = shop.Lottery() && shop.Lottery()->IsActive;
    return (canDraw || shop.IsFreeBundleAvailable()) && player.Press({"Energy/Icon"});
}

HABIT(Window, "energy shop") {
    if (player.Hands.Sees("CupGame/Panel")) {
        return (player.Hands.Sees("Content/Pick") && player.Press({"Cup2/China", "Cup1/China", "Cup3/China"})) ||
               player.Press({"CupGame/Panel/Close"});
    }
    return player.Hands.Sees("EnergyShop/Panel") && player.Press({"Present/Action/Take", "Cups/Action/Play"});
}

HABIT(Refill, "stall") { return player.Hands.Sees("ShopButton/Badge") && player.Press({"ShopButton"}); }

HABIT(Window, "stall") {
    if (!player.Hands.Sees("Stall/Panel")) return false;
    const auto& shop = player.Run.Get<ResourcesShopService>();
    const ResourcesShopItemData* free = shop.GetFreeItem();
    if (!free) return false;
    std::string take = free->Id + "/OnSale/Take";
    player.Press({shop.GetItemConfig(free->Id)->Tab.c_str()});
    return player.Press({take.c_str()});
}
