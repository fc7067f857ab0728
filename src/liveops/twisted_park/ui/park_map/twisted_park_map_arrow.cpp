/*
 * Works out what the map's arrow says and moves it between areas. UpdateData turns price, wallet
 * and next area into bound properties, while OnClick leaves the decision to the park service. The
 * animator looks up an area's anchor and puts the arrow there at once in InitState, or with a jump
 * in UpdateState. It also switches IsHidden, which UpdateData doesn't touch.
 */
#include "liveops/twisted_park/ui/park_map/twisted_park_map_arrow.h"

#include <algorithm>

#include "board/chains/entity_chain.h"
#include "engine/animation/animator.h"
#include "engine/math/interpolate.h"
#include "engine/motion/tween.h"
#include "engine/scene/define_component.h"
#include "engine/strings/text_key.h"
#include "engine/ui/layout/frame.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "liveops/twisted_park/ui/shown_moment.h"
#include "save/config/world/chain_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "ui/view_models/icon_path.h"
#include "ui/windows/animated_window_base.h"

DEFINE_RECORD(game::ArrowAnchorData)
DEFINE_COMPONENT(game::TwistedParkMapArrowViewModel)
DEFINE_COMPONENT(game::TwistedParkMapArrowAnimator)
DEFINE_COMPONENT(game::HealingItemsCurrencyViewModel)

namespace game {

using namespace engine;

namespace {

// Here offset is the target position, reached at way 1. The added height is a parabola, 0 at both
// ends. With height 100, way 0.25 adds 4 * 100 * 0.25 * 0.75 = 75, and way 0.5 adds the full 100.
Tween JumpTo(Frame& frame, Vector2 offset, float height, float seconds) {
    auto place = [&frame, from = frame.AnchoredPosition(), offset, height](float way) {
        frame.SetAnchoredPosition(Lerp(from, offset, way) + Vector2{0, 4 * height * way * (1 - way)});
    };
    return Animate(0.0f, 1.0f, seconds, place).Ease(Ease::InOutSine).BoundTo(frame);
}

}  // namespace

void TwistedParkMapArrowViewModel::Construct(ITwistedAreaServiceAdapter& park, ITwistedParkVariantService& variants,
                                             IConfigManager& configs, IWallet& wallet) {
    _park = &park;
    _variants = &variants;
    _configs = &configs;
    _wallet = &wallet;
}

Frame& TwistedParkMapArrowViewModel::RectTransform() const { return Frame::Of(Owner()); }

void TwistedParkMapArrowViewModel::UpdateData() {
    const EntityChain* chain = _variants->HealingItemChain();
    // Takes the chain's last entity. back() needs at least one entry in Entities.
    const std::string item = chain ? chain->Config->Entities.back() : std::string();
    if (chain) HealingItemIcon = IconPathOf(*_configs, item);
    // Without a price the previous one stays, and the comparisons below use it.
    if (std::optional<int> price = _park->TryGetHealItemsToHealAmount()) HealingItemsToHeal = *price;
    HealingItemsAmount = _wallet->GetCurrencyAmount(Constants::kHealingItemsCurrency);
    // Price and amount have to be set by now. With a price of 5, 5 items are enough but not more
    // than needed, and 6 are both.
    IsEnoughItemsToHeal = HealingItemsAmount >= HealingItemsToHeal;
    IsMoreThanNeedItems = HealingItemsAmount > HealingItemsToHeal;
    const bool isCleared = _park->TryGetNextAreaToHeal() != nullptr;
    CanHeal = isCleared && IsEnoughItemsToHeal;
    if (CanHeal) {
        WhyNotHeal = std::nullopt;
    } else {
        // If the area isn't cleared and items are short as well, the reason about cleaning wins.
        WhyNotHeal = isCleared ? Reason{"toast__sunsWantedBubble"_text, item} : Reason{"toast__cleanAreaBubble"_text};
    }
}

void TwistedParkMapArrowViewModel::OnClick() {
    // The closing check comes first, so a second tap during closing can't heal another area. A
    // refused heal keeps the window open.
    if (!_rootWindow->IsClosing && _park->TryHealNextArea()) _rootWindow->Close();
}

const ArrowAnchorData* TwistedParkMapArrowAnimator::AnchorOf(int areaIndex) const {
    auto found = std::ranges::find(_anchors, areaIndex, &ArrowAnchorData::Index);
    return found == _anchors.end() ? nullptr : &*found;
}

void TwistedParkMapArrowAnimator::InitState(int areaIndex) {
    const ArrowAnchorData* anchor = AnchorOf(areaIndex);
    // Without an anchor both position and visibility stay as they were.
    if (!anchor) return;
    _arrow->IsHidden = false;
    _arrow->RectTransform().SetAnchoredPosition(anchor->Transform->AnchoredPosition());
}

Task<> TwistedParkMapArrowAnimator::UpdateState(int areaIndex, CancelToken token) {
    _arrow->IsHidden = false;
    const ArrowAnchorData* anchor = AnchorOf(areaIndex);
    // Unlike in InitState, the arrow is already visible here and just stays in its place.
    if (!anchor) co_return;
    _animator->SetTrigger("Play");
    co_await ShownMoment(jumpPreparationDuration, token, *this);
    JumpTo(_arrow->RectTransform(), anchor->Transform->AnchoredPosition(), jumpPower, jumpDuration);
    // The jump itself isn't awaited. This wait covers its time and the landing.
    co_await ShownMoment(jumpDuration + jumpLandingDuration, token, *this);
}

void TwistedParkMapArrowAnimator::SetHiddenState() { _arrow->IsHidden = true; }

void HealingItemsCurrencyViewModel::UpdateData() {
    // Copies the amount once, so a later change in the wallet needs another call.
    Amount = _wallet->GetCurrencyAmount(Constants::kHealingItemsCurrency);
}

}  // namespace game
