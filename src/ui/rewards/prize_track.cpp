/*
 * Places prizes at even steps along a bar and fills the bar to match the points. Show first brings
 * the number of tiles in line with the prizes, then gives each tile its data and anchor, and sets
 * the fill last. A chosen tile reports its index through PrizeClicked.
 */
#include "ui/rewards/prize_track.h"

#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"

DEFINE_COMPONENT(game::TrackPrizeViewModel)
DEFINE_COMPONENT(game::PrizeTrack)

namespace game {

using namespace engine;

namespace {

// How many steps the points have come, with the part of the next one.
float StepsReached(std::span<const TrackPrize> prizes, int points) {
    // With prizes at 10, 30 and 100 and 20 points, one step is complete and the next is half done.
    // That gives 1.5, which Show divides by 3 for a fill of 0.5.
    float steps = 0;
    int from = 0;
    for (const TrackPrize& prize : prizes) {
        if (points < prize.Points) return steps + Clamp01(InverseLerp(float(from), float(prize.Points), float(points)));
        from = prize.Points;
        ++steps;
    }
    return steps;
}

}  // namespace

void TrackPrizeViewModel::SetData(const TrackPrize& prize, bool isReached) {
    Points = prize.Points;
    Icon = prize.Icon;
    Amount = prize.Amount;
    IsClaimed = prize.IsClaimed;
    CanClaim = isReached && !prize.IsClaimed;
    OnAllPropertiesChanged();
}

void PrizeTrack::Show(std::span<const TrackPrize> prizes, int points) {
    for (; _prizes.size() > prizes.size(); _prizes.pop_back()) _prizes.back()->Owner().Destroy();
    while (_prizes.size() < prizes.size()) AddPrize();

    auto count = static_cast<float>(prizes.size());
    for (size_t i = 0; i < prizes.size(); ++i) {
        _prizes[i]->SetData(prizes[i], points >= prizes[i].Points);
        Frame::Of(_prizes[i]->Owner()).Anchor = Anchors::At({static_cast<float>(i + 1) / count, 0.5f});
    }
    TrackPoints = points;
    TrackFill = prizes.empty() ? 0 : StepsReached(prizes, points) / count;
}

void PrizeTrack::AddPrize() {
    auto& prize = _prizeTemplate->CopyAs<TrackPrizeViewModel>({.Parent = _prizesParent.Get()});
    // The index is the size before the push. It stays right because Show removes tiles only from
    // the back.
    prize.Chosen.Add(*this, [this, index = static_cast<int>(_prizes.size())] { PrizeClicked(index); });
    _prizes.push_back(prize);
}

}  // namespace game
