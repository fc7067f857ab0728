#include "offers/ui/rewards/reward_tiles.h"

#include "economy/currencies/currency_service.h"
#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas_group.h"

DEFINE_COMPONENT(game::OfferContentItem)
DEFINE_COMPONENT(game::ChainOfferRewardViewModel)

namespace game {

using namespace engine;

void OfferContentItem::ShowCounted(std::string icon, int amount) {
    ItemIcon = std::move(icon);
    ItemAmount = amount;
    Prefix = "x";
}

void ChainOfferRewardViewModel::Show(const std::string& rewardId, std::string icon, int amount) {
    CurrencyId = rewardId;
    Icon = std::move(icon);
    Amount = amount;
    IsCurrency = CurrencyService::IsCurrency(rewardId);
    Prefix = IsCurrency ? "" : "x";
}

void ChainOfferRewardViewModel::Fade() { FadeTo(*_fadeGroup, _fadeAlphaTarget, _fadeDuration); }

}  // namespace game
