/*
 * Moves a row of cards one place to the left and reuses the card that left as the next one to wait
 * on the right. Cards can't be taken while they move. At the end _cards is rotated, so that its
 * order matches the row again.
 */
#include "offers/ui/chain/chain_offer_cards_switcher_view_model.h"

#include <algorithm>
#include <utility>

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"
#include "offers/ui/cards/offer_content_view_model.h"

DEFINE_COMPONENT(game::ChainOfferCardsSwitcherViewModel)

namespace game {

using namespace engine;

namespace {

float XOf(const OfferContentViewModel& card) { return Frame::Of(card.Owner()).AnchoredPosition().X; }

void PutAt(const OfferContentViewModel& card, float x) {
    Frame& frame = Frame::Of(card.Owner());
    frame.SetAnchoredPosition({x, frame.AnchoredPosition().Y});
}

}  // namespace

void ChainOfferCardsSwitcherViewModel::SelectStep(int step) {
    for (const auto& card : _cards) card->Selected = card->TargetConcreteConfig && card->OfferIndex == step;
}

void ChainOfferCardsSwitcherViewModel::Shift() {
    ChangeCardsInteractable(false);
    Sequence shift;
    float target = _leftXPosition;
    for (const auto& card : _cards) {
        float from = XOf(*card);
        // The exchange hands each card the old place of its left neighbour: with a left position
        // of -100 and cards at 0, 100 and 200, they go to -100, 0 and 100.
        shift.Insert(_delay, Animate(from, std::exchange(target, from), _duration, [card](float x) {
                                 PutAt(*card, x);
                             }).Ease(_ease));
    }
    _shifting = shift
                    .Call([this] {
                        ChangeCardsInteractable(true);
                        // This comes before the rotation, as front() is the card that left until
                        // then.
                        PutAt(*_cards.front(), _rightXPosition);
                        std::ranges::rotate(_cards, _cards.begin() + 1);
                    })
                    .BoundTo(*this);
}

void ChainOfferCardsSwitcherViewModel::ChangeCardsInteractable(bool isInteractable) {
    for (const auto& card : _cards) card->Interactable = isInteractable;
}

}  // namespace game
