/*
 * Takes rewards that wait on the board, opens boxes, and answers the windows that offer a choice
 * of contents. Both habits that open a box go through OpenBox, which taps the first suitable one;
 * choosing what comes out is left to "box of wishes", once its window shows. A habit that finds
 * nothing to do returns false.
 */
#include <algorithm>

#include "save/config/entities/game_entity_config.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "support/game/casual_player.h"
#include "ui/entity/collections/selection_collection_view_model.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

HABIT(Claim, "gift") {
    const auto& rewards = player.Run.Get<GameState>().RewardObjects;
    if (rewards.empty() || player.FreeCells() == 0) return false;
    // The last reward in the list goes first. Reach turns its place on the map into the point that
    // Tap needs.
    player.Hands.Tap(player.Hands.Reach(Vector3(rewards.back()->Position())));
    return true;
}

namespace {

bool IsBox(const EntityPtr& entity) {
    switch (entity->Type) {
        case EntityType::Collection:
        case EntityType::FixedCollection:
        case EntityType::ChoiceCollection:
        case EntityType::SelectionCollection:
        case EntityType::TwistedHealingItemCollection: return true;
        default: return false;
    }
}

// Three of a kind first become a better one.
bool OpenBox(CasualPlayer& player) {
    if (player.FreeCells() < CasualPlayer::kCrowded) return false;
    const Entities usable = player.Usable();
    auto box = std::ranges::find_if(usable, [&usable](const EntityPtr& entity) {
        // Two equal boxes may be opened, but three or more are left alone for a merge. A box with
        // an empty MergedID has nothing better to become, so its number doesn't matter.
        const bool canMerge =
            !entity->Config->MergedID.empty() && std::ranges::count(usable, entity->Id(), &GameEntity::Id) >= 3;
        return IsBox(entity) && !canMerge;
    });
    return box != usable.end() && (player.Tap(**box), true);
}

}  // namespace

HABIT(Open, "chest") { return OpenBox(player); }

// He unwraps a neighbour's parcel at once.
HABIT(Claim, "order's parcel") {
    if (player.FreeCells() < CasualPlayer::kCrowded) return false;
    for (const EntityPtr& entity : player.Usable()) {
        if (entity->Id().starts_with("parcel_")) return player.Tap(*entity), true;
    }
    return false;
}

// There is always something to merge. But if there is room on the board, every fifth move opens a box when there are
// many.
HABIT(Merge, "a pile of boxes") {
    constexpr int kPile = 10, kMuchRoom = 60;
    // Checked from left to right: the die is rolled only when there is much room, and the boxes
    // are counted only after a 0.
    return player.FreeCells() >= kMuchRoom && player.Whim.Below(0, 5) == 0 &&
           std::ranges::count_if(player.Usable(), IsBox) >= kPile && OpenBox(player);
}

HABIT(Window, "box of wishes") {
    if (player.Hands.Sees("ChoiceCollectionWindow/Panel")) return player.Press({"Content/Choice"});
    if (!player.Hands.Sees("SelectionCollectionWindow/Panel")) return false;
    // Chooses as many as possible, from the right.
    const auto& box = player.Run.Get<IUiManager>().InstanceOf<SelectionCollectionViewModel>();
    const Rect last = player.Hands.FindArea("Content/Slot");
    // CanBuy ends the taps early, and MaxChooseCount limits them. With slots 100 wide and the last
    // one centred at 500, he taps at 500, 400 and 300.
    for (int slot = 0; slot < *box.MaxChooseCount && !*box.CanBuy; ++slot) {
        player.Hands.Tap(last.Center() - Vector2{last.Size().X * static_cast<float>(slot), 0});
        player.Run.Wait(0.5f);
    }
    return player.Press({"Content/Open"});
}
