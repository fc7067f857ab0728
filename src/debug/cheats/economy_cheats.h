#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// Changes the wallet directly, without commands and without the energy service.
class EconomyCheats final : public CheatSet {
public:
    static void Describe(CheatPage<EconomyCheats>& page);

    void AddAnyCurrency(const std::string& id, int amount);
    void RemoveAnyCurrency(const std::string& id, int amount);

private:
    void AddCurrency(std::string_view id, int amount);
    // Removes at most what there is.
    void RemoveCurrency(std::string_view id, int amount);
    void Report(std::string_view id, int amount, bool isAdded);
};

}  // namespace game
