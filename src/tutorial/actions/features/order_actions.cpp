// Neighbours' orders.
#include "features/buildings/characters/order_phase.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "tutorial/actions/define_action.h"

namespace game::tutorial {

using namespace engine;

// Decides or waits on a neighbour's order. The neighbour is looked up again from the three shared
// fields whenever he is needed, and no pointer to him is kept. The phase check and the ingredients
// check answer once, in OnStart, while the wait asks again in each Process call. A neighbour who
// isn't found counts as a "no" and isn't reported here.
struct OrderAction : ExtendedTutorialAction {
    std::string neighbourKey;
    bool isPersistent = false, fromIndex = false;
    SHARED_FIELDS(neighbourKey, isPersistent, fromIndex)

    bool IsIn(OrderPhase phase) const {
        EntityPtr neighbour = FindEntity(neighbourKey, isPersistent, fromIndex);
        return neighbour && PhaseOf(*neighbour) == phase;
    }
};

struct CheckOrderAction : OrderAction {
    OrderPhase phase{};

    void OnStart() override { FinishOrFail(IsIn(phase)); }
    DECIDING_ACTION(CheckOrderAction, "Characters/Check the phase of an order", phase)
};

struct WaitForOrderAction : OrderAction {
    OrderPhase phase{};

    // Keeps waiting if the neighbour isn't found, so he may also appear after the step has begun.
    void Process(float) override { FinishIf(IsIn(phase)); }
    WAITING_ACTION(WaitForOrderAction, "Characters/Wait for the phase of an order", phase)
};

// For use before a lesson leads the player to a neighbour: if ingredients are missing, he would have to pay gems there.
struct CheckIngredientsAction : OrderAction {
    void OnStart() override {
        EntityPtr neighbour = FindEntity(neighbourKey, isPersistent, fromIndex);
        const ProductConfig* order = neighbour ? OrderOf(*neighbour, Get<IConfigManager>()) : nullptr;
        FinishOrFail(order && HoldsIngredients(Get<IWallet>(), *order));
    }
    DECIDING_ACTION(CheckIngredientsAction, "Characters/Check the ingredients of an order")
};

}  // namespace game::tutorial
