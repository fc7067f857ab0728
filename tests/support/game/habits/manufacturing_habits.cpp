#include <algorithm>

#include "features/manufacturing/manufacturing_helper_service.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "save/config/entities/item_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"
#include "support/game/habits/quest_habits.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace {

// Goods that the story or one of the next areas needs, or the ones of which he has least. If he has a few of them, he
// keeps the ingredients for orders, unless there are plenty.
const GoodsConfig* GoodsToMake(CasualPlayer& player, const GameEntity& house) {
    constexpr int kEnoughInStore = 6, kPlenty = 30;
    if (!ManufacturingService::CanAddToQueue(house)) return nullptr;
    const IWallet& wallet = player.Run.Get<IWallet>();
    auto inStore = [&](const GoodsConfig* goods) {
        return wallet.GetCurrencyAmount(goods->Id) - player.SetAside(goods->Id);
    };
    std::vector<const GoodsConfig*> choice =
        player.Run.Get<ManufacturingHelperService>().GetAvailableGoodsForHouse(house);
    auto wanted =
        std::ranges::find_if(choice, [&](const GoodsConfig* goods) { return IsAskedForByQuest(player, *goods); });
    if (wanted != choice.end()) return *wanted;
    std::erase_if(choice, [&](const GoodsConfig* goods) {
        return inStore(goods) >= kEnoughInStore &&
               std::ranges::any_of(goods->ResourcesIds,
                                   [&](const auto& ingredient) { return !wallet.HasEnough(ingredient, kPlenty); });
    });
    return choice.empty() ? nullptr : *std::ranges::min_element(choice, {}, inStore);
}

bool HasFinishedGoods(const GameEntity& house) { return !house.Get<ManufacturingComponent>().CompletedGoods.empty(); }

}  // namespace

HABIT(Window, "new recipe") {
    return (player.Hands.Sees("NewGoods/Panel") || player.Hands.Sees("NewProducts/Panel")) &&
           player.Press({"Content/Ok"});
}

// He watches the bar and a new slot, fills the queue, and leaves.
HABIT(Window, "workroom") {
    if (!player.Hands.Sees("Manufacturing/Panel") || player.Hands.CountSeen("Panel") > 1) return false;
    auto& window = player.Run.Get<IUiManager>().InstanceOf<ManufacturingPopupViewModel>();
    if (window.InputBlockerActive || window.AnimationInProgress) return player.Run.Wait(1), true;
    const GoodsConfig* goods = GoodsToMake(player, *window.House());
    if (!goods) return player.Press({"Manufacturing/Panel/Close"});
    player.Hands.Drag(player.Hands.Find("Goods/" + goods->Id), player.Hands.Find("Room/Machine"));
    return true;
}

HABIT(Claim, "goods") {
    for (const EntityPtr& entity : player.Usable()) {
        if (entity->Type == EntityType::Goods) return player.Tap(*entity), true;
    }
    return false;
}

HABIT(Claim, "finished goods") {
    if (player.FreeCells() == 0) return false;
    for (const EntityPtr& house : player.Run.Get<ManufacturingService>().Houses()) {
        if (HasFinishedGoods(*house)) return player.Tap(*house), true;
    }
    return false;
}

HABIT(Goal, "queue goods") {
    Entities houses = player.Run.Get<ManufacturingService>().Houses();
    player.Whim.Shuffle(houses);
    for (const EntityPtr& house : houses) {
        if (!HasFinishedGoods(*house) && GoodsToMake(player, *house)) return player.Tap(*house), true;
    }
    return false;
}
