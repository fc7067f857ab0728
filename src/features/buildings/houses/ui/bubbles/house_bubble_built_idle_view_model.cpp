/*
 * Builds a row of stars from a template and spreads a fractional progress over them from first to
 * last. Init has to come before SetProgress, which fills only stars that exist. Progress is kept
 * nowhere but in the fill of the star images: NextStar reads it back to find the star to highlight
 * or animate, so the result of those calls depends on the last SetProgress.
 */
#include "features/buildings/houses/ui/bubbles/house_bubble_built_idle_view_model.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/widgets/image.h"

DEFINE_COMPONENT(game::HouseBubbleBuiltIdleRankView)
DEFINE_COMPONENT(game::HouseBubbleBuiltIdleViewModel)

namespace game {

using namespace engine;

float HouseBubbleBuiltIdleRankView::Progress() const { return _fill->Fill; }

void HouseBubbleBuiltIdleRankView::Setup(float progress) { _fill->Fill = progress; }

void HouseBubbleBuiltIdleRankView::SetState(HouseStarAnimationState animationState) {
    switch (animationState) {
        case HouseStarAnimationState::Idle: return animator->SetTrigger("Idle");
        case HouseStarAnimationState::Ready: return animator->SetTrigger("Ready");
        case HouseStarAnimationState::Upgrade: return animator->SetTrigger("Upgrade");
    }
    // Each case returns, so this is reached only by a value outside the enum.
    throw std::out_of_range("animationState: a star has no such state");
}

void HouseBubbleBuiltIdleViewModel::Init(int ranksCount) {
    // The list is emptied while the old stars are destroyed, so a repeated Init replaces the row
    // and doesn't lengthen it.
    for (const auto& star : std::exchange(_rankViews, {})) star->Owner().Destroy();
    for (int rank = 0; rank < ranksCount; ++rank) {
        _rankViews.push_back(_starTemplate->CopyAs<HouseBubbleBuiltIdleRankView>({.Parent = _ranksRoot.Get()}));
    }
}

void HouseBubbleBuiltIdleViewModel::SetProgress(float progress) {
    for (const auto& star : _rankViews) {
        // A star takes at most 1, and what it shows is then subtracted. With 2.5 the stars get 1,
        // 1 and 0.5, and those after them get 0.
        star->Setup(std::min(progress, 1.f));
        progress -= star->Progress();
    }
}

void HouseBubbleBuiltIdleViewModel::SetHighlightedState(bool isActive) {
    // The highlighted star is remembered, because a change of progress may have moved NextStar on
    // to another one.
    if (_highlightedView) _highlightedView->SetState(HouseStarAnimationState::Idle);
    _highlightedView = isActive ? NextStar() : nullptr;
    if (_highlightedView) _highlightedView->SetState(HouseStarAnimationState::Ready);
}

void HouseBubbleBuiltIdleViewModel::PlayUpgradeAnimation() {
    if (auto* star = NextStar()) star->SetState(HouseStarAnimationState::Upgrade);
}

// Null when there are no stars or all are full, so callers test the result.
HouseBubbleBuiltIdleRankView* HouseBubbleBuiltIdleViewModel::NextStar() const {
    auto found = std::ranges::find_if(_rankViews, [](const auto& star) { return star->Progress() < 1; });
    return found == _rankViews.end() ? nullptr : found->Get();
}

}  // namespace game
