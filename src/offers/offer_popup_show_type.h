#pragma once

namespace game {

// Why an offer's window is shown.
enum class OfferPopupShowType { Initial, Start, Input, LastShow, ReachedMinValue, ReachedMaxValue };

}  // namespace game
