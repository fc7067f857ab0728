#include "tutorial/running/lift_holds.h"

#include "engine/container/container.h"
#include "engine/scene/scenes.h"
#include "tutorial/helper/hand_demonstration.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/running/tutorial_service.h"

namespace game {

using namespace engine;

void LiftHolds(Container& services, const TutorialInfo& tutorial) {
    for (const char* kind :
         {"HideDialogAction", "DisableCustomHighlightUIElementAction", "HideMarkersFromSourceAction",
          "HideEntityViewAction", "HideMapBlockersAction", "UnlockInputAction", "ClearCompletionPriceAction",
          "ClearIngredientsPriceAction", "ClearSpawnPositionsAction", "SetEnergyHelpStateAction",
          "OverrideDovoredoVaruRewardAction", "ResetLotteryAvailableRewardsOverrideAction"}) {
        std::shared_ptr<TutorialAction> action = FindActionKind(kind)->Make();
        action->Init(services, services.Resolve<TutorialService>(), services.Resolve<TutorialHelper>(), tutorial);
        action->Start();
    }
    for (TutorialUIView* hand : Scenes::Current().AllComponents<TutorialUIView>(true)) hand->Owner().Destroy();
}

}  // namespace game
