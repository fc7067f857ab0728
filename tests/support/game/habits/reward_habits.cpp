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
    player.Hands.Tap(player.Hands.Reach(Vector3(rewards.back()->Position())));
    return true;
}

HABIT(Open, "chest") {
    if (player.FreeCells() < CasualPlayer::kCrowded) return false;
    for (const EntityPtr& entity : player.Usable()) {
        switch (entity->Type) {
            case EntityType::Collection:
            case EntityType::FixedCollection:
            case EntityType::ChoiceCollection:
            case EntityType::SelectionCollection:
            case EntityType::TwistedHealingItemCollection: return player.Tap(*entity), true;
            default: break;
        }
    }
    return false;
}

HABIT(Window, "box of wishes") {
    if (player.Hands.Sees("ChoiceCollectionWindow/Panel")) return player.Press({"Content/Choice"});
    if (!player.Hands.Sees("SelectionCollectionWindow/Panel")) return false;
    // From the right, as many as he may.
    const auto& box = player.Run.Get<IUiManager>().InstanceOf<SelectionCollectionViewModel>();
    const Rect last = player.Hands.FindArea("Content/Slot");
    for (int slot = 0; slot < *box.MaxChooseCount && !*box.CanBuy; ++slot) {
        player.Hands.Tap(last.Center() - Vector2{last.Size().X * static_cast<float>(slot), 0});
        player.Run.Wait(0.5f);
    }
    return player.Press({"Content/Open"});
}
