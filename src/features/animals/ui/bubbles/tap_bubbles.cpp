/*
 * Implements the bubbles that pass a tap on to a stored action, and registers each bubble type as
 * a component.
 */
#include "features/animals/ui/bubbles/tap_bubbles.h"

#include <functional>

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::ZooTapBubble)
DEFINE_COMPONENT(game::AviaryBuildFinishedViewModel)
DEFINE_COMPONENT(game::AviaryReadyToUpgradeViewModel)
DEFINE_COMPONENT(game::AviaryCollectionReadyViewModel)
DEFINE_COMPONENT(game::AddAnimalViewModel)
DEFINE_COMPONENT(game::AnimalBubbleAddToInventoryViewModel)
DEFINE_COMPONENT(game::AnimalFeedViewModel)

namespace game {

using namespace engine;

void ZooTapBubble::OnClick() {
    // A copy, for the action may take the bubble away.
    if (auto action = _clickAction) action();
}

void AviaryCollectionReadyViewModel::SetData(std::string currencyIcon, std::string itemIcon,
                                             std::function<void()> clickAction) {
    CurrencyIcon = std::move(currencyIcon);
    ItemIcon = std::move(itemIcon);
    // The qualified name is needed, since this class's own SetData hides the one in the base.
    ZooTapBubble::SetData(std::move(clickAction));
    // The icons are plain strings and announce nothing on assignment, so both are announced by
    // name once they are set. The names must match the members listed in BOUND.
    OnPropertyChanged("CurrencyIcon", "ItemIcon");
}

}  // namespace game
