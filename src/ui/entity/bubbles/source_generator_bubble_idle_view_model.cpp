/*
 * Shows a rank as a row of fills: Init makes the row, and SetProgress spreads one number over it
 * from the first star on.
 */
#include "ui/entity/bubbles/source_generator_bubble_idle_view_model.h"

#include "engine/binding/define_bound.h"
#include "engine/scene/define_component.h"

DEFINE_VIEW_MODEL(game::SourceGeneratorBubbleIdleRankView)
DEFINE_COMPONENT(game::SourceGeneratorBubbleIdleViewModel)

using namespace engine;

namespace game {

void SourceGeneratorBubbleIdleViewModel::Init(int rankCount) {
    // Makes a repeated Init replace the row; SetProgress must then be called again.
    Ranks.Clear();
    for (int rank = 0; rank < rankCount; ++rank) Ranks.Add();
}

void SourceGeneratorBubbleIdleViewModel::SetProgress(float progress) {
    for (const auto& rank : Ranks) {
        // Each star takes at most 1 and leaves the rest to the next: 1.25 over three stars gives
        // 1, 0.25 and 0. Anything beyond the last star is dropped.
        rank->Fill = std::min(progress, 1.f);
        progress -= rank->Fill;
    }
}

}  // namespace game
