/*
 * Holds the small parts of the aviary window: a reward that can play its animation, and a bar of
 * the uses left before a repair. The bar is checked on every update but rebuilt only when its
 * numbers change.
 */
#include "features/animals/ui/aviary/aviary_window_parts.h"

#include "engine/animation/animator.h"
#include "engine/motion/tween.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/layout/frame.h"
#include "save/config/entities/zoo_configs.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/bubble_values.h"

DEFINE_COMPONENT(game::AviaryRewardViewModel)
DEFINE_COMPONENT(game::AviaryRepairViewModel)
DEFINE_COMPONENT(game::AviaryTutorialViewModel)

namespace game {

using namespace engine;

void AviaryRewardViewModel::Animate() { animator->SetTrigger(mainTrigger); }

void AviaryRepairViewModel::SetEntity(EntityPtr aviary) {
    _aviary = std::move(aviary);
    UpdateUsesCounter();
}

void AviaryRepairViewModel::UpdateUsesCounter() {
    if (!_aviary) return;
    const int most = _aviary->ConfigAs<AviaryConfig>().UsesCountBeforeBroke;
    const int left = _aviary->Get<AviaryComponent>().AvailableUsesCount;
    // Without this test the marks would be destroyed and copied anew on every update.
    if (most == *MaxUsesCount && left == *UsesCount) return;

    container->DestroyChildren();
    // Marks stand only between segments: 4 uses need marks 1, 2 and 3, and a single use needs
    // none.
    for (int mark = 1; mark < most; ++mark) {
        Frame& separator = Frame::Of(separatorTemplate->Copy({.Parent = container.Get()}));
        // Equal anchors pin the mark to one point along the bar, so it keeps its place when the
        // bar is resized.
        separator.Anchor.Min.X = separator.Anchor.Max.X = ShareOf(mark, most);
    }
    MaxUsesCount = most;
    UsesCount = left;
    UsesShare = ShareOf(left, most);
}

}  // namespace game
