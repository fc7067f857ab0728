/*
 * Keeps an area's view in step with the area: it places the object in the middle, works out a
 * state, and swaps the bubble and the cells' look when that state changes. Construct must run
 * before Init, which subscribes to events and creates the first bubble. Revealing is handled here,
 * perhaps after a delay, whereas unlocking is left to the derived class, which has to call
 * UpdateArea itself. Level and exploration events only refill the unrevealed bubble.
 */
#include "map/view/areas/level_area_view.h"

#include <algorithm>
#include <utility>

#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "map/grid/level.h"
#include "map/view/areas/area_bubble_factory.h"
#include "map/view/areas/unveiling_delay.h"
#include "map/view/level_cell_view.h"
#include "map/view/level_view.h"
#include "ui/entity/areas/level_area_unrevealed_bubble_view_model.h"

DEFINE_COMPONENT(game::LevelAreaView)

namespace game {

using namespace engine;

namespace {

// The middle cell of an area with fewer rows or columns isn't meaningful.
constexpr int kNarrowestWithMedian = 3;

// For each row or column, the sum of the distances to all cells along that axis.
std::vector<int> StepsToAll(std::span<LevelCell* const> cells, const int LevelCell::* axis) {
    // Positions serve as indices, so they can't be negative, and there must be at least one cell.
    // For positions 0, 1, 1 and 4 the result is 6, 4, 6, 8, 10, with the least at 1.
    std::vector<int> steps(std::ranges::max(cells, {}, axis)->*axis + 1);
    for (int line = 0; line < std::ssize(steps); ++line) {
        for (const LevelCell* cell : cells) steps[line] += std::abs(cell->*axis - line);
    }
    return steps;
}

const LevelCell& MedianCell(std::span<LevelCell* const> cells) {
    std::vector<int> alongX = StepsToAll(cells, &LevelCell::PosX);
    std::vector<int> alongY = StepsToAll(cells, &LevelCell::PosY);
    // The two sums make up the total of grid steps to all cells. Only the area's own cells are
    // compared, so the result lies inside the area even if that is bent or has a hole.
    return *std::ranges::min(cells, {}, [&](const LevelCell* cell) { return alongX[cell->PosX] + alongY[cell->PosY]; });
}

int Extent(std::span<LevelCell* const> cells, const int LevelCell::* axis) {
    auto [least, greatest] = std::ranges::minmax(cells, {}, axis);
    return greatest->*axis - least->*axis + 1;
}

}  // namespace

void LevelAreaView::Construct(IEventRouter& events, AreaBubbleFactory& bubbles) {
    _events = &events;
    _bubbles = &bubbles;
}

void LevelAreaView::Init(game::Area& area, LevelView& levelView) {
    _area = area.shared_from_this();
    _levelView = levelView;
    OnInit();
    // This comes before UpdateArea because UpdateCells measures from this object's position. The
    // state is still None at first, so that first UpdateArea is sure to run in full.
    Place();
    UpdateArea();

    _events->Get<NewExploredEntityEvent>().Subscribe([this] { UpdateUnrevealedBubble(); }).AddTo(_subscriptions);
    _events->Get<PlayerLevelChangedEvent>().Subscribe([this] { UpdateUnrevealedBubble(); }).AddTo(_subscriptions);
    area.Revealed.Add(*this, [this] { OnRevealed(); });
    area.Unlocked.Add(*this, [this] { OnUnlocked(); });
}

void LevelAreaView::OnRevealed() {
    // The order matters: a derived UpdateLevelViewObjects may read the state that UpdateArea sets.
    auto unveil = [this] {
        UpdateArea();
        UpdateLevelViewObjects();
    };
    auto* delay = Owner().Get<UnveilingDelay>();
    delay ? delay->Await(*_area, unveil) : unveil();
}

void LevelAreaView::Dispose() {
    if (_levelView) _levelView->Dispose();
    StopListening();
}

void LevelAreaView::StopListening() {
    _subscriptions.Dispose();
    if (!_area) return;
    _area->Revealed.RemoveAllOf(*this);
    _area->Unlocked.RemoveAllOf(*this);
}

void LevelAreaView::Place() {
    std::span<LevelCell* const> cells = _area->Cells();
    auto middleOf = [](const LevelCell& cell) { return cell.CellView->Owner().Position(); };
    // In an area of 2 by 1 cells, a median cell would be off to one side, while the average lies
    // between the two.
    if (std::min(Extent(cells, &LevelCell::PosX), Extent(cells, &LevelCell::PosY)) >= kNarrowestWithMedian) {
        return Owner().SetPosition(middleOf(MedianCell(cells)));
    }
    Vector3 sum;
    for (const LevelCell* cell : cells) sum += middleOf(*cell);
    Owner().SetPosition(sum / static_cast<float>(cells.size()));
}

void LevelAreaView::UpdateArea() {
    State state = !_area->IsRevealed() ? State::Unrevealed : _area->IsUnlocked() ? State::Ready : State::Locked;
    if (state == _currentState) return;
    DestroyBubble();
    // Set before CreateBubble, because derived classes read it there to choose a bubble.
    _currentState = state;
    CreateBubble();
    UpdateCells();
}

void LevelAreaView::UpdateCells() {
    Vector2 middle = Owner().Position().XY();
    for (const LevelCell* cell : _area->Cells()) cell->CellView->SetAreaState(*cell, middle);
    CellsUpdated.Raise();
}

void LevelAreaView::CreateUnrevealedBubble() {
    _bubbleUnrevealed = _bubbles->CreateUnrevealed(Owner());
    if (!_bubbleUnrevealed) return;
    ShowBubble(_bubbleUnrevealed->Owner());
    UpdateUnrevealedBubble();
}

void LevelAreaView::UpdateUnrevealedBubble() {
    if (_bubbleUnrevealed) _bubbles->Fill(*_bubbleUnrevealed, *_area, _twistedAreaWithLockIndex);
}

void LevelAreaView::ShowBubble(Object& bubble) {
    bubble.SetLocalPosition(_levelView->GetBubbleOffset(*_area));
    _currentBubble = bubble;
}

void LevelAreaView::DestroyBubble() {
    constexpr float kShrinkingSeconds = 0.16f;
    // Emptied at once, so that the next bubble can become the present one while the old one
    // shrinks. The callback holds its own reference to the old one.
    const Ref<Object> bubble = std::exchange(_currentBubble, {});
    if (!bubble) return;
    ScaleTo(*bubble, 0, kShrinkingSeconds).Ease(Ease::InBack).OnComplete([bubble] { bubble->Destroy(); });
}

}  // namespace game
