#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// The looks of places and neighbours.
class DecoratingCheats final : public CheatSet {
public:
    static void Describe(CheatPage<DecoratingCheats>& page);

    void OpenDecorationFeature();
    void ShowWindow();
    void OpenDecoration(const std::string& decorationId);
    void ActivateDecoration(const std::string& decorationId);
};

}  // namespace game
