/*
 * Shows a chain's progress as a filling bar with a marker for each reward at its score. Fill
 * builds the markers from the processor's data, then Follow keeps the bar and the markers' lights
 * current through events. A tap on a marker is passed out through MarkerClaimed; the lights go off
 * when the claim event comes back. OnDisabled ends the subscriptions and removes the markers, so
 * the bar must be filled again after that.
 */
#include "offers/ui/chain/chain_offer_progress_bar_view_model.h"

#include <utility>

#include "engine/container/container.h"
#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "engine/ui/layout/frame.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/i_event_router.h"
#include "offers/processors/chain_offer_processor.h"
#include "offers/ui/rewards/offer_reward_icon_helper.h"
#include "offers/ui/rewards/reward_tiles.h"
#include "save/config/liveops/offer_configs.h"
#include "ui/entity/bubble_values.h"

DEFINE_COMPONENT(game::ChainOfferMarker)
DEFINE_COMPONENT(game::ChainOfferProgressBarViewModel)

namespace game {

using namespace engine;

void ChainOfferProgressBarViewModel::Construct(Container& container, IEventRouter& events,
                                               OfferRewardIconHelper& icons) {
    _container = &container;
    _events = &events;
    _icons = &icons;
}

void ChainOfferProgressBarViewModel::Fill(const ChainOfferProcessor& chain) {
    const OfferChainConfig& config = chain.Config();
    FillAmount = ShareOf(chain.Data().Progress, config.MaxScores);
    float width = Frame::Of(*_markersParent).ActualSize().X;
    for (int i = 0; i < std::ssize(config.RewardIds); ++i) {
        // Markers are appended in reward order, because SetLights uses the reward index as a
        // position in _markers. The list must be empty before the loop, as OnDisabled leaves it.
        auto& marker =
            _markerTemplate->CopyAs<ChainOfferMarker>({.Parent = _markersParent.Get(), .Injector = _container});
        marker.Owner().Name = Format("Marker {0}", i);
        marker.Tile->Show(config.RewardIds[i], _icons->GetStackIconPath(config.RewardIds[i]),
                          config.RewardAmount.at(i));
        marker.Completed = chain.IsClaimed(i);
        marker.Interactable = chain.IsIssued(i) && !chain.IsClaimed(i);
        marker.Claimed.Set([this, i] { MarkerClaimed(i); });
        Frame& frame = Frame::Of(marker.Owner());
        // A share of 0.25 on a parent 400 wide puts the marker at 100.
        frame.SetAnchoredPosition(
            {width * ShareOf(config.RewardScoresCost.at(i), config.MaxScores), frame.AnchoredPosition().Y});
        _markers.emplace_back(marker);
    }
    Follow(config);
}

void ChainOfferProgressBarViewModel::Follow(const OfferChainConfig& config) {
    // The handlers below keep a reference to config, which must outlive this collection.
    DisposableCollection& subscriptions = _subscriptions.emplace();
    _events->Get<OfferChainProgressUpdatedEvent>()
        .Subscribe([this, &config](const OfferChainProgressUpdatedEventData& step) {
            _filling.Kill();
            // Starts from the value now shown, so progress that arrives during an animation
            // doesn't make the bar jump.
            _filling =
                Animate(*FillAmount, ShareOf(step.Progress, config.MaxScores), _fillDuration, [this](float fill) {
                    FillAmount = fill;
                }).BoundTo(*this);
        })
        .AddTo(subscriptions);
    _events->Get<OfferChainRewardIssuedEvent>()
        .Subscribe([this, &config](const OfferChainRewardIssuedEventData& reward) {
            if (reward.OfferId == config.Id) SetLights(reward.RewardIndex, true);
        })
        .AddTo(subscriptions);
    _events->Get<OfferChainRewardClaimedEvent>()
        .Subscribe([this](const OfferChainRewardClaimedEventData& reward) { SetLights(reward.Index, false); })
        .AddTo(subscriptions);
}

void ChainOfferProgressBarViewModel::SetLights(int index, bool areOn) {
    if (index >= std::ssize(_markers)) return;
    ChainOfferMarker& marker = *_markers[index];
    KillTweensOf(*marker.Lights);
    marker.Completed = !areOn;
    // Lights that go on grow from nothing, and the marker can be tapped at once. When they go off,
    // it stays interactable until they have shrunk; a tap in that time is refused by the window's
    // ClaimReward.
    if (areOn) {
        marker.Interactable = true;
        marker.Lights->SetLocalScale({});
    }
    ScaleTo(*marker.Lights, areOn ? 1.0f : 0.0f, _lightsScaleDuration).OnComplete([&marker, areOn] {
        marker.Interactable = areOn;
    });
}

void ChainOfferProgressBarViewModel::OnDisabled() {
    // Handlers go before the markers that they reach.
    _subscriptions.reset();
    _filling.Kill();
    for (const auto& marker : std::exchange(_markers, {})) {
        // A marker may already have been destroyed by now.
        if (marker) marker->Owner().Destroy();
    }
}

}  // namespace game
