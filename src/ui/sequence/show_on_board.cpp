/*
 * Shows an achievement on the board itself, as a camera flight followed by sparks, scheduled as
 * one sequence that is tied to the current map.
 */
#include "ui/sequence/show_on_board.h"

#include "save/constants.h"
#include "simulation/effects/animation_poolable_triggers.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "ui/sequence/ui_service.h"

namespace game {

void Shine(const GameEntity& achieved) {
    if (achieved.View) achieved.View->ParticlesTrigger->PlayPoolableParticles("Merge_5");
}

std::shared_ptr<GameAction> ShowOnBoard(UIService& ui, const EntityPtr& achieved, float seconds) {
    // Smaller priorities play first, so one less than kLevel puts this ahead of the level window.
    constexpr int kBeforeAnyWindow = Constants::UI::kLevel - 1;
    auto look = ui.CreateSequence(kBeforeAnyWindow);
    look.Build()->Subject = ui.ThisMap();
    look.MoveCameraTo(achieved).PlayEffect([achieved] { Shine(*achieved); }, seconds).BuildAndSchedule();
    return look.Build();
}

}  // namespace game
