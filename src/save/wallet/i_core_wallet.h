#pragma once

#include <string>
#include <string_view>

#include "engine/events/event.h"
#include "engine/math/big_integer.h"

namespace game::core {

// The framework's wallet, with amounts of any size. The game's currencies are in game::IWallet.
class IWallet {
public:
    virtual ~IWallet() = default;

    engine::Event<const std::string&> OnCurrencyChanged;

    // Setting 0 only logs a warning.
    virtual void SetCurrency(std::string_view currencyId, const engine::BigInteger& amount) = 0;
    virtual void AddCurrency(std::string_view currencyId, const engine::BigInteger& amount) = 0;
    virtual void RemoveCurrency(std::string_view currencyId, const engine::BigInteger& amount) = 0;
    virtual bool HasEnough(std::string_view currencyId, const engine::BigInteger& required) const = 0;
    virtual engine::BigInteger GetCurrencyAmount(std::string_view currencyId) const = 0;
};

}  // namespace game::core
