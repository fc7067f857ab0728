// The stall, the energy shop and decorating.
#include "economy/energy_shop/i_energy_shop_lessons.h"
#include "economy/shops/resources_shop_service.h"
#include "features/buildings/decorating/i_decorating_lessons.h"
#include "framework/events/catalogue/building_events.h"
#include "tutorial/actions/define_action.h"

namespace game::tutorial {

using namespace engine;

// Asks the stall, the energy shop or the decorating service for a state and finishes, fails or
// waits on the answer. The checks decide once, in OnStart. The waits for energy and for the
// lottery ask again in each Process call, while the wait for a decoration listens to an event. The
// unlock step has to come before the wait for the free bundle, because that wait finishes as soon
// as no bundle is available.
struct CheckWareLeftAction : TutorialAction {
    std::string itemId;

    void OnStart() override {
        const auto& stall = Get<ResourcesShopService>();
        const ResourcesShopItemData* ware = stall.GetItemData(itemId);
        // An unknown item fails the step just as a sold out one does.
        FinishOrFail(ware && !stall.IsSoldOut(*ware));
    }
    DECIDING_ACTION(CheckWareLeftAction, "Shop/Check that a ware is left", itemId)
};

struct UnlockFreeEnergyAction : TutorialAction {
    void OnStart() override {
        Get<IEnergyShopLessons>().MakeTutorialBundleAvailable();
        Finish();
    }
    ACTION(UnlockFreeEnergyAction, "Energy/Unlock the free bundle")
};

// That the bundle is unlocked isn't saved. Until the player has taken it, the lesson unlocks it again after each start,
// from its checkpoint.
struct WaitForFreeEnergyTakenAction : TutorialAction {
    void Process(float) override { FinishIf(!Get<IEnergyShopLessons>().IsTutorialBundleAvailable()); }
    WAITING_ACTION(WaitForFreeEnergyTakenAction, "Energy/Wait until the free bundle is taken")
};

struct WaitForLotteryStateAction : TutorialAction {
    LotteryStatus lotteryStatus{};

    // Needs an exact match during a Process call; a status that comes and goes between two calls
    // goes unnoticed.
    void Process(float) override { FinishIf(Get<IEnergyShopLessons>().Lottery() == lotteryStatus); }
    WAITING_ACTION(WaitForLotteryStateAction, "Energy/Wait for the lottery's status", lotteryStatus)
};

struct WaitForDecorationOpenedAction : TutorialAction {
    void Check() { FinishIf(Get<IDecoratingLessons>().HasNewDecoration()); }
    void OnStart() override {
        // Subscribes first and then checks once, so a decoration that is already new finishes the
        // step without an event. The event's text isn't used, as Check asks the service itself.
        On<DecorationStatusChangedEvent>([this](const std::string&) { Check(); });
        Check();
    }
    WAITING_ACTION(WaitForDecorationOpenedAction, "Decorating/Wait for a new decoration")
};

// Fails if the window shows another tab.
struct SelectDecorationTabBranchAction : TutorialAction {
    DecorationTag tag{};

    void OnStart() override { FinishOrFail(Get<IDecoratingLessons>().CurrentTab() == tag); }
    DECIDING_ACTION(SelectDecorationTabBranchAction, "UI/Select decoration tab branch", tag)
};

}  // namespace game::tutorial
