#pragma once

#include <string>
#include <string_view>

#include "engine/events/event.h"

namespace game {

// The player's currencies. A negative amount, or removing more than is held, throws std::invalid_argument and changes
// nothing; adding or removing 0 only logs a warning.
class IWallet {
public:
    virtual ~IWallet() = default;

    // Raised with the currency's id, after the change.
    engine::Event<const std::string&> OnCurrencyChanged;
    // Raised with the amount, for statistics. What an undo takes back doesn't count as spent: it is reported as a
    // negative gain.
    engine::Event<const std::string&, int> Gained;
    engine::Event<const std::string&, int> Spent;

    virtual void SetCurrency(std::string_view currencyId, int amount) = 0;
    // The sum is at most the greatest int.
    virtual void AddCurrency(std::string_view currencyId, int amount) = 0;
    virtual void RemoveCurrency(std::string_view currencyId, int amount) = 0;
    // Removes what the player got from an action that is undone.
    virtual void TakeBack(std::string_view currencyId, int amount) = 0;
    virtual bool HasEnough(std::string_view currencyId, int required) const = 0;
    virtual int GetCurrencyAmount(std::string_view currencyId) const = 0;
    // Whether the currency has an entry, even one of 0.
    virtual bool HasCurrency(std::string_view currencyId) const = 0;
};

}  // namespace game
