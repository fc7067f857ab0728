/*
 * Looks after the zoo: feeds and settles animals, builds, repairs and upgrades, buys missing
 * tools, and exchanges animals that have no place. AviaryService decides what is possible, and
 * CanRepair also names the missing tool through its second argument. Most habits tap an entity and
 * then press a button beside it; the Window habits answer what opens afterwards. Several habits
 * use IsNews or IsFirstTimeInVisit to avoid repeating themselves, so these calls come after the
 * other conditions.
 */
#include "board/entities/entity_lists.h"
#include "engine/graphics/camera.h"
#include "features/animals/aviaries/aviary_service.h"
#include "features/animals/feeding/animal_feed_service.h"
#include "features/animals/zoo_queries.h"
#include "save/config/entities/zoo_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "save/wallet/lack.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

HABIT(Window, "zoo question") {
    return (player.Hands.Sees("AddAnimal/Panel") && player.Press({"Buttons/Confirm"})) ||
           (player.Hands.Sees("AnimalsCollectionWindow/Panel") && player.Press({"Content/Open"}));
}

HABIT(Window, "zoo celebration") {
    for (const char* window : {"AnimalFound/Panel", "AviaryUnlocked/Panel", "AviaryCompleted/Panel"}) {
        if (player.Hands.Sees(window)) return player.Press({"Content/Collect"});
    }
    return false;
}

HABIT(Window, "aviary") {
    return player.Hands.Sees("Aviary/Panel") && player.Press({"UpgradePanel/Upgrade", "Panel/Catcher", "Close"});
}

// He wanted to tap an item below the buttons, so he moves it to the middle.
HABIT(Window, "zoo button by mistake") {
    if (!player.Hands.Sees("AnimalExchange/Panel") && !player.Hands.Sees("ZooInventory/Panel")) return false;
    player.Press({"Panel/Close"});
    player.Hands.Reach(Camera::Main()->ViewportToWorld({0.9f, 0.6f}));
    return true;
}

HABIT(Claim, "feed") {
    const Entities& hungry = player.Run.Get<AnimalFeedService>().ActiveAnimals;
    // The reward is looked at only when no animal is waiting for food.
    if (hungry.empty()) return player.Hands.Sees("FeedReward/Badge") && player.Press({"FeedReward"});
    // Hungry refers to the service's own list, which feeding may change. The copied pointer keeps
    // the animal alive until Tap has returned.
    player.Tap(*EntityPtr(hungry.front()));
    return true;
}

HABIT(Goal, "tools from the kiosk") {
    constexpr int kToolPrice = 30;
    const GameState& state = player.Run.Get<GameState>();
    EntityPtr kiosk = FirstWithId(state, "zoo_kiosk");
    // The null check has to come first. Open rewards also stop him, so he takes what he has bought
    // before he buys more.
    if (!kiosk || !kiosk->Get<BuildingComponent>().IsBuilt || !state.RewardObjects.empty() ||
        !player.Run.Get<IWallet>().HasEnough(Constants::kZooCurrency, kToolPrice))
        return false;
    for (const EntityPtr& entity : player.Usable()) {
        std::string missing;
        // Only the name in missing matters here, not the result. It stays empty for entities that
        // lack no tool.
        player.Run.Get<AviaryService>().CanRepair(*entity, missing);
        // A tool that already lies on the board isn't bought a second time.
        if (missing.empty() || FirstWithId(state, missing)) continue;
        player.Tap(*kiosk);
        player.Run.Wait(1);
        // The ware is named after the tool: "hammer" would give "shop_zoo_hammer/OnSale/Pay".
        player.Press({("shop_zoo_" + missing + "/OnSale/Pay").c_str()});
        player.Press({"Panel/Close"});
        return true;
    }
    return false;
}

// Once a visit, for all that he wants.
HABIT(Goal, "look into the kiosk") {
    EntityPtr kiosk = FirstWithId(player.Run.Get<GameState>(), "zoo_kiosk");
    // The visit is marked last, so a kiosk that isn't built yet doesn't use it up.
    return kiosk && kiosk->Get<BuildingComponent>().IsBuilt && player.IsFirstTimeInVisit("kiosk") &&
           (player.Tap(*kiosk), true);
}

HABIT(Open, "swap parcel") {
    for (const EntityPtr& entity : player.Usable()) {
        if (entity->Type == EntityType::AnimalsCollection) return player.Tap(*entity), true;
    }
    return false;
}

HABIT(Goal, "settle") {
    for (const EntityPtr& animal : player.Usable()) {
        if (!player.Run.Get<AviaryService>().CanAddAnimal(*animal)) continue;
        EntityPtr home = FirstAviaryOf(player.Run.Get<GameState>(), animal->Id());
        const auto& aviary = home->Get<AviaryComponent>();
        // An aviary that is locked, broken or being upgraded takes nobody in now, so he goes on to
        // the next animal.
        if (!aviary.IsUnlocked || aviary.IsUpgrading || aviary.IsBroken()) continue;
        player.Tap(*animal);
        player.Press({"Body/Settle"});
        return true;
    }
    return false;
}

// He puts the first grown animal without a place into the toy box. Of the others, he exchanges one of each kind, and
// more when the meadow fills up.
HABIT(Goal, "one animal too many") {
    for (const EntityPtr& animal : player.Usable()) {
        // An empty MergedID means fully grown. Animals that an aviary would still take are left to
        // "settle".
        if (animal->Type != EntityType::Animal || !animal->Config->MergedID.empty() ||
            player.Run.Get<AviaryService>().CanAddAnimal(*animal))
            continue;
        if (player.IsNews("toy box")) {
            player.Tap(*animal);
            return player.Press({"Body/Store"});
        }
        const bool hasRoom = player.FreeCells() >= 2 * CasualPlayer::kCrowded;
        // With plenty of room, IsNews allows one exchange for each kind. Once fewer than twice
        // kCrowded cells are free, it isn't asked any more, and any such animal may go.
        if (!player.Hands.Sees("ExchangeButton") || (hasRoom && !player.IsNews("swap " + animal->Id()))) continue;
        const std::string given = "Animals/" + animal->Id();
        player.Press({"ExchangeButton"});
        player.Run.Wait(1);
        player.Press({given.c_str()});
        // Here he chooses what he gets in return, with the highest number listed first. The animal
        // he gives must have been chosen before, and the swap is pressed after both.
        player.Press({"Animals/swap_animal5", "Animals/swap_animal4", "Animals/swap_animal3", "Animals/swap_animal2",
                      "Animals/swap_animal1"});
        player.Press({"Content/Swap"});
        player.Run.Wait(1);
        player.Press({"Buttons/Confirm"});
        player.Run.Wait(1);
        return player.Press({"AnimalExchange/Panel/Close"});
    }
    return false;
}

HABIT(Goal, "tend the zoo") {
    const auto& aviaries = player.Run.Get<AviaryService>();
    for (const EntityPtr& entity : player.Usable()) {
        std::string missing;
        const auto* aviary = entity->Find<AviaryComponent>();
        const auto* shop = dynamic_cast<const ZooBuildingConfig*>(entity->Config);
        // The cast gives null for anything but zoo buildings, so the rest is read only for those.
        // Building needs a site that is neither built nor busy, and a wallet that lacks none of
        // the resources.
        bool canBuild = shop && !entity->Get<BuildingComponent>().IsBuilt && !CasualPlayer::IsBusy(entity) &&
                        !FirstLack(player.Run.Get<IWallet>(), shop->BuildResourceIDs, shop->BuildResourceValues);
        bool canUpgrade = aviary && !aviary->IsBroken() && aviaries.CanUpgrade(*entity);
        if (!canBuild && !canUpgrade && !aviaries.CanRepair(*entity, missing)) continue;
        player.Tap(*entity);
        // One list serves all three cases, since the entity just tapped shows the button that fits
        // its state.
        player.Press({"Body/Repair", "Body/Build", "UpgradePanel/Upgrade"});
        return true;
    }
    return false;
}

// When he lacks a tool, he asks once where to get it.
HABIT(Goal, "ask for tools") {
    for (const EntityPtr& entity : player.Usable()) {
        const auto* aviary = entity->Find<AviaryComponent>();
        std::string missing;
        // IsNews is asked last, so his one question isn't spent on an aviary that is whole or that
        // he can repair himself.
        if (!aviary || !aviary->IsBroken() || player.Run.Get<AviaryService>().CanRepair(*entity, missing) ||
            !player.IsNews("tools"))
            continue;
        player.Tap(*entity);
        return player.Press({"Body/FindTools"});
    }
    return false;
}
