#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// Changes the wallet directly, past the commands and the energy service.
class EconomyCheats final : public CheatSet {
public:
    static void Describe(CheatPage<EconomyCheats>& page);

    void AddAnyCurrency(const std::string& id, int amount);
    void RemoveAnyCurrency(const std::string& id, int amount);

private:
    void AddCurrency(std::string_view id, int amount);
    // No more than there is.
    void RemoveCurrency(std::string_view id, int amount);
    void Report(std::string_view id, int amount, bool isAdded);
};

}  // namespace game
