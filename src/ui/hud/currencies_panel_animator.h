/*
 * Declares a scale pulse that is requested by currency id.
 */
#pragma once

#include <string_view>

namespace game {

class CurrenciesPanelAnimator {
public:
    void PulseScale(std::string_view currencyId);
};

}  // namespace game
