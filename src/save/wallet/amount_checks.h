#pragma once

#include <stdexcept>

#include "engine/log/log.h"

// The checks of an amount that all wallets share. False means that there is nothing to do.
namespace game::amount_checks {

template <class Amount>
void RequireSettable(const Amount& amount) {
    if (amount < 0) throw std::invalid_argument("You trying to set negative amount");
}

template <class Amount>
bool ShouldAdd(const Amount& amount) {
    if (amount < 0) throw std::invalid_argument("You trying to add negative amount");
    if (amount == 0) engine::LogWarning("You trying to add 0");
    return amount != 0;
}

template <class Amount>
bool ShouldRemove(const Amount& amount, const Amount& held) {
    if (amount == 0) {
        engine::LogWarning("You trying to remove 0 or less");
        return false;
    }
    if (amount < 0) throw std::invalid_argument("You trying to remove negative amount");
    if (amount > held) throw std::invalid_argument("You have no enough currency");
    return true;
}

}  // namespace game::amount_checks
