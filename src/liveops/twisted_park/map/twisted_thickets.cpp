#include "liveops/twisted_park/map/twisted_thickets.h"

#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/map_controller.h"
#include "map/view/level_cell_view.h"
#include "map/view/twisted_cell_view.h"
#include "save/sections/twisted_park_data.h"

DEFINE_COMPONENT(game::TwistedThicketView)
DEFINE_COMPONENT(game::TwistedIslandAreaThickets)

namespace game {

using namespace engine;

namespace {

constexpr ParameterName kAppear{"Appear"}, kDisappear{"Disappear"};

}  // namespace

void TwistedThicketView::OnCreated() {
    if (!skeleton) skeleton = Owner().GetBelow<Skeleton>(true);
    if (!animator) animator = Owner().GetBelow<Animator>(true);
}

void TwistedThicketView::SetState(bool isActive) {
    if (std::exchange(_isActive, isActive) == isActive) return;
    isActive ? PlayAppear() : PlayDisappear();
}

void TwistedThicketView::PlayAppear() {
    _activeTween.Kill();
    Owner().SetActive(true);
    animator->SetTrigger(kAppear);
}

void TwistedThicketView::PlayDisappear() {
    _activeTween.Kill();
    animator->SetTrigger(kDisappear);
    _activeTween = After(disableDelay, [this] { Owner().SetActive(false); }).BoundTo(*this);
}

void TwistedThicketView::Disable() {
    _activeTween.Kill();
    Owner().SetActive(false);
}

void TwistedIslandAreaThickets::Construct(TwistedParkDataProvider& park, MapController& map) {
    _park = &park;
    _map = &map;
}

void TwistedIslandAreaThickets::OnCreated() {
    for (const Ref<Object>& thicket : thickets) {
        auto* view = thicket ? thicket->Get<TwistedThicketView>() : nullptr;
        if (!view) break;
        if (std::ranges::count(_thicketViews, Ref(view)) == 0) _thicketViews.emplace_back(view);
    }
}

bool TwistedIslandAreaThickets::IsCleared() const {
    const TwistedParkData* park = _park->Data.Get();
    return park && std::ranges::count(park->AreasData.UnlockedAreasIndices, areaIndex) > 0;
}

void TwistedIslandAreaThickets::Initialize() {
    const std::shared_ptr<Area> area = _map->GetArea(areaIndex);
    if (!area || !area->IsRevealed() || IsCleared()) Disable();
}

void TwistedIslandAreaThickets::UpdateVisual() {
    const std::shared_ptr<Area> area = _map->GetArea(areaIndex);
    if (area && area->IsRevealed()) SetState(!IsCleared());
}

bool TwistedIslandAreaThickets::IsToGrow() const {
    const std::shared_ptr<Area> area = _map->GetArea(areaIndex);
    return area && area->IsRevealed() && !IsCleared() && !_thicketViews.empty() && !_thicketViews.front()->IsActive();
}

void TwistedIslandAreaThickets::SetState(bool active) {
    for (const auto& view : _thicketViews) view->SetState(active);
    for (const LevelCell* cell : _map->GetArea(areaIndex)->Cells()) {
        if (auto& twisted = cell->CellView->TwistedCellView) twisted->PlayThicketsAnim(active);
    }
}

void TwistedIslandAreaThickets::Disable() {
    for (const auto& view : _thicketViews) view->Disable();
}

}  // namespace game
